/** Creates a PDF document with a JPEG image on a single landscape page. */
export function createPdf(picture: Buffer, { width, height }: { width: number; height: number }) {
  const [pageWidth, pageHeight, margin] = [842, 595, 36];
  const scale = Math.min((pageWidth - 2 * margin) / width, (pageHeight - 2 * margin) / height);
  const [drawnWidth, drawnHeight] = [width * scale, height * scale];
  const left = (pageWidth - drawnWidth) / 2;
  const bottom = (pageHeight - drawnHeight) / 2;
  const drawing = `${drawnWidth} 0 0 ${drawnHeight} ${left} ${bottom} cm /Picture Do`;

  const objects: (string | Buffer)[][] = [
    ['<< /Type /Catalog /Pages 2 0 R >>'],
    ['<< /Type /Pages /Kids [3 0 R] /Count 1 >>'],
    [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${pageWidth} ${pageHeight}] /Contents 4 0 R `,
      '/Resources << /XObject << /Picture 5 0 R >> >> >>',
    ],
    [`<< /Length ${drawing.length} >>\nstream\n${drawing}\nendstream`],
    [
      `<< /Type /XObject /Subtype /Image /Width ${width} /Height ${height} /BitsPerComponent 8 `,
      `/ColorSpace /DeviceRGB /Filter /DCTDecode /Length ${picture.length} >>\nstream\n`,
      picture,
      '\nendstream',
    ],
  ];

  let file = Buffer.from('%PDF-1.4\n');
  const offsets = objects.map((pieces, index) => {
    const offset = file.length;
    const body = pieces.map((piece) => Buffer.from(piece));
    file = Buffer.concat([
      file,
      Buffer.from(`${index + 1} 0 obj\n`),
      ...body,
      Buffer.from('\nendobj\n'),
    ]);
    return `${String(offset).padStart(10, '0')} 00000 n \n`;
  });
  const size = objects.length + 1;
  const end = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`;
  return Buffer.concat([file, Buffer.from(end)]);
}
