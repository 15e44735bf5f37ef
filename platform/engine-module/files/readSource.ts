import type { LoadProgress } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { isSceneText, type ReadText, readText } from '../scene-form'
import { takeFiles } from './addresses'
import { isArchive, readArchive } from './archive'

/** Reads a scene or blocks from a text, the address of one or the address of an archive: the content tells them apart. */
export async function readSource(engine: Engine, source: string, onProgress?: LoadProgress): Promise<ReadText> {
  if (isSceneText(source)) return takeFiles(engine, readText(source))
  const bytes = await engine.resources.read(source, {
    isUrgent: () => true,
    onProgress: (part) => onProgress?.(Math.floor(part * 90)),
  })
  return isArchive(bytes) ? readArchive(engine, bytes) : takeFiles(engine, readText(new TextDecoder().decode(bytes)))
}
