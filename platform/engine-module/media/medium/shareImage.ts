import type { Image } from 'canvaskit-wasm'

/** Another handle of the same picture, which its receiver deletes. All objects of the library have this; its types don't tell. */
export const shareImage = (image: Image): Image => (image as Image & { clone(): Image }).clone()
