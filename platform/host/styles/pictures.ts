import type { StyleLogo } from 'renderer/bridge'
import { Refusal } from '../Refusal'
import { extensionOf } from '../server/files/mediaTypes'
import { pictureSize } from '../server/files/pictureSize'

/** What a picture says of itself; of a logo also how it is painted. */
export interface MeasuredPicture extends Partial<Pick<StyleLogo, 'mono' | 'currentColor' | 'colors'>> {
  readonly width?: number
  readonly height?: number
}

export function measurePicture(name: string, content: Buffer): MeasuredPicture {
  const size = pictureSize(content)
  if (!size && extensionOf(name) !== 'svg') throw new Refusal(`${name.slice(name.lastIndexOf('/') + 1)} is no picture.`)
  return { width: size?.width, height: size?.height }
}
