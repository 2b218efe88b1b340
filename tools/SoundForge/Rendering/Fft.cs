namespace Rendmark.SoundForge.Rendering;

/// <summary>Fast Fourier transform of a fixed power of two.</summary>
public sealed class Fft
{
    private readonly double[] _cos, _sin;
    private readonly int _size;

    public Fft(int size)
    {
        _size = size;
        _cos = new double[size / 2];
        _sin = new double[size / 2];
        for (int i = 0; i < size / 2; i++) (_sin[i], _cos[i]) = Math.SinCos(-2 * Math.PI * i / size);
    }

    public void Forward(double[] re, double[] im)
    {
        for (int i = 1, j = 0; i < _size; i++)
        {
            int bit = _size >> 1;
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) { (re[i], re[j]) = (re[j], re[i]); (im[i], im[j]) = (im[j], im[i]); }
        }
        for (int half = 1; half < _size; half <<= 1)
            for (int start = 0, step = _size / (2 * half); start < _size; start += 2 * half)
                for (int k = 0; k < half; k++)
                {
                    int a = start + k, b = a + half;
                    double c = _cos[k * step], s = _sin[k * step];
                    double r = re[b] * c - im[b] * s, i = re[b] * s + im[b] * c;
                    re[b] = re[a] - r; im[b] = im[a] - i;
                    re[a] += r; im[a] += i;
                }
    }

    public void Inverse(double[] re, double[] im)
    {
        Forward(im, re);
        for (int i = 0; i < _size; i++) { re[i] /= _size; im[i] /= _size; }
    }
}
