// Linked against one whole layer: it builds only while that layer keeps to what it may use.
int main()
{
    return 0;
}
