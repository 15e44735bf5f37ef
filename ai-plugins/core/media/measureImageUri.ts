import type { TrelvoEngine } from 'editor-kit/engine'
import { createObjectAddress } from './objectAddress'

/** The size of a picture in its own pixels. */
export async function measureImageUri(
  uri: string,
  engine: TrelvoEngine,
): Promise<{ readonly width: number; readonly height: number }> {
  const image = new Image()
  image.src = await createObjectAddress(engine, uri)
  try {
    await image.decode()
    return { width: image.naturalWidth, height: image.naturalHeight }
  } finally {
    URL.revokeObjectURL(image.src)
  }
}
