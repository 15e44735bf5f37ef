import type { Size } from 'basics/geometry'

/** In pixels of 96 to the inch. */
const units: Readonly<Record<string, number>> = {
  '': 1,
  px: 1,
  pt: 4 / 3,
  pc: 16,
  in: 96,
  cm: 96 / 2.54,
  mm: 96 / 25.4,
}

const root = /<(?:[\w-]+:)?svg\b[^<>]*>/i
const attribute = (name: string) => new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)')`)

function read(element: string, name: string): string {
  const [, double, single] = attribute(name).exec(element) ?? []
  return double ?? single ?? ''
}

/** The size that a drawing (SVG) asks for: its own width and height, else its view box. */
export function readDrawingSize(bytes: Uint8Array): Size | undefined {
  const element = root.exec(new TextDecoder().decode(bytes.subarray(0, 16_384)))?.[0]
  return element === undefined ? undefined : sizeOf(element)
}

function sizeOf(element: string): Size {
  const length = (name: string) => {
    const [, number, unit = ''] = /^\s*([\d.]+(?:e[+-]?\d+)?)\s*(?:([a-z%]+)\s*)?$/i.exec(read(element, name)) ?? []
    return Number(number) * (units[unit.toLowerCase()] ?? Number.NaN)
  }
  const [, , viewWidth = 100, viewHeight = 100] = read(element, 'viewBox')
    .trim()
    .split(/[\s,]+/)
    .map(Number)
  const [width, height] = [length('width'), length('height')]
  if (width > 0 && height > 0) return { width, height }
  if (width > 0) return { width, height: (width * viewHeight) / viewWidth }
  if (height > 0) return { width: (height * viewWidth) / viewHeight, height }
  return { width: viewWidth, height: viewHeight }
}

/** The drawing in exactly this size. Without a view box it would be cut off instead of scaled. */
export function resizedDrawing(bytes: Uint8Array, { width, height }: Size): string {
  return new TextDecoder().decode(bytes).replace(root, (element) => {
    const natural = sizeOf(element)
    const viewBox = read(element, 'viewBox') || `0 0 ${natural.width} ${natural.height}`
    const others = ['width', 'height', 'viewBox'].reduce((rest, name) => rest.replace(attribute(name), ''), element)
    return others.replace(/\/?>$/, (end) => ` width="${width}" height="${height}" viewBox="${viewBox}"${end}`)
  })
}
