import type { TrelvoEngine } from 'editor-kit/engine'
import { measurePicture, type Size } from 'editor-kit/pictures'
import { readFile } from './objectAddress'

/** The size of a picture in its own pixels. */
export const measureImageUri = async (uri: string, engine: TrelvoEngine): Promise<Size> =>
  measurePicture(await readFile(engine, uri))
