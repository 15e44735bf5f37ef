import { contentTypeOf } from 'editor-kit/incoming'
import { hasOwnColors } from 'editor-kit/pictures'

/** What the renderer reads by itself, in the colours of a plain screen. */
const known = ['image/png', 'image/jpeg', 'image/gif']

/** The content of an embedded picture that the renderer would leave out, or show in other colours. */
export function foreignPicture(
  address: string,
): { readonly bytes: Uint8Array<ArrayBuffer>; readonly type: string } | undefined {
  try {
    const bytes = Uint8Array.from(atob(address.slice(address.indexOf(',') + 1)), (letter) => letter.charCodeAt(0))
    const type = contentTypeOf(bytes)
    return known.includes(type) && !hasOwnColors(bytes) ? undefined : { bytes, type }
  } catch {
    return undefined
  }
}

export function pngAddress(png: Uint8Array): string {
  const pieces = Array.from({ length: Math.ceil(png.length / 8192) }, (_, index) =>
    String.fromCharCode(...png.subarray(index * 8192, (index + 1) * 8192)),
  )
  return `data:image/png;base64,${btoa(pieces.join(''))}`
}
