/** Colour spaces of imported pictures, each at its code; 0 is any other. */
const names = [undefined, 'DeviceGray', 'DeviceRGB', 'DeviceCMYK', 'ICCBased'] as const

export type PDFColorSpace = NonNullable<(typeof names)[number]>

export const pdfColorSpaceCode = (name: string | undefined): number => Math.max(0, names.indexOf(name as PDFColorSpace))

export const pdfColorSpace = (code: number): PDFColorSpace | undefined => names[code]
