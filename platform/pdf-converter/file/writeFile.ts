import type { PDFContext, PDFDict } from 'pdf-lib'

/** The whole file, with a plain table of its objects, which the oldest programs read too. */
export function writeFile(context: PDFContext, version: string, trailer: PDFDict): Uint8Array {
  // The second line tells programs that transfer files that this one is no text.
  const head = `%PDF-${version}\n%\xe2\xe3\xcf\xd3\n`
  const end = '\nendobj\n'
  let size = head.length
  const objects = context.enumerateIndirectObjects().map(([{ objectNumber: number }, object]) => {
    const begun = { number, object, place: size, head: `${number} 0 obj\n` }
    size += begun.head.length + object.sizeInBytes() + end.length
    return begun
  })
  const tail = `${tableOf(objects)}trailer\n${trailer}\nstartxref\n${size}\n%%EOF\n`
  const bytes = new Uint8Array(size + tail.length)
  const write = (text: string, at: number) => {
    for (let index = 0; index < text.length; index++) bytes[at + index] = text.charCodeAt(index)
    return at + text.length
  }
  write(head, 0)
  for (const { object, place, head } of objects) {
    const start = write(head, place)
    write(end, start + object.copyBytesInto(bytes, start))
  }
  write(tail, size)
  return bytes
}

function tableOf(objects: readonly { readonly number: number; readonly place: number }[]): string {
  const places = new Map(objects.map(({ number, place }) => [number, place]))
  const count = Math.max(0, ...places.keys()) + 1
  const rows = Array.from({ length: count }, (_, number) => {
    const place = places.get(number)
    const isFree = place === undefined
    return `${String(place ?? 0).padStart(10, '0')} ${isFree ? '65535 f' : '00000 n'} \n`
  })
  return `xref\n0 ${count}\n${rows.join('')}`
}
