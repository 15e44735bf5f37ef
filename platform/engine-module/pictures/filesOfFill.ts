import type { Block } from '../document'
import type { Size } from '../geometry'
import { fileOfMedium } from '../media/fileOfMedium'

/** One of the files in which a fill has its picture. */
interface PictureFile {
  readonly uri: string
  /** In pixels, where the fill says it. */
  readonly size: Size | undefined
}

/** From the smallest to the largest. A set of sources wins over the single address. */
export function filesOfFill({ values }: Block): readonly PictureFile[] {
  const single = values['fill/image/imageFileURI']
  const sources = values['fill/image/sourceSet'].filter(({ uri }) => uri)
  if (sources.length === 0) return single ? [{ uri: single, size: undefined }] : []
  return sources
    .toSorted((a, b) => a.width - b.width)
    .map(({ uri, width, height }) => ({ uri, size: width > 0 && height > 0 ? { width, height } : undefined }))
}

/** The smallest file that is wide enough, else the widest. */
export const fileForWidth = (files: readonly PictureFile[], width: number): PictureFile | undefined =>
  files.find(({ size }) => !size || size.width >= width) ?? files.at(-1)

/** What exports show, the best first. A preview by itself stands for something that is still to come. */
export function printedFilesOf(fill: Block): readonly string[] {
  const file = filesOfFill(fill).at(-1)?.uri ?? fileOfMedium(fill)
  return file ? [file, previewOfFill(fill)] : []
}

export const previewOfFill = ({ values }: Block): string => values['fill/image/previewFileURI']
