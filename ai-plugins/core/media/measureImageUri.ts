import type { Size } from 'basics/geometry'
import type { TrelvoEngine } from 'editor-kit/engine'
import { measurePicture } from 'editor-kit/pictures'
import { readFile } from './objectAddress'

/** The size of a picture in its own pixels. */
export const measureImageUri = async (uri: string, engine: TrelvoEngine): Promise<Size> =>
  measurePicture(await readFile(engine, uri))
