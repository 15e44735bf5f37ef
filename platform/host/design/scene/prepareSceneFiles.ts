import { readFile } from 'node:fs/promises'
import { samplePicture } from 'platform/content'
import type { Shelf, Store } from '../../store/Store'
import type { PageLayout } from '../PageLayout'
import { sfntFromWoff } from '../sfntFromWoff'
import { type Face, fontFile } from '../typefaces'
import type { SceneFiles } from './writeScene'

const nameOf = ({ family, weight }: Face) => `${family} ${weight}`

/** Keeps the fonts of these pages beside the scene, so that it opens the same wherever the design goes. */
export async function prepareSceneFiles(
  store: Store,
  shelf: Shelf,
  pages: readonly PageLayout[],
  pictures: readonly string[],
): Promise<SceneFiles> {
  const faces = pages.flatMap(({ blocks }) => blocks.flatMap((block) => (block.kind === 'text' ? [block.face] : [])))
  const distinct = new Map(faces.map((face) => [nameOf(face), face]))
  const files = new Map(
    await Promise.all(
      [...distinct].map(async ([name, face]) => {
        const font = sfntFromWoff(await readFile(fontFile(face)))
        return [name, await store.keepFile(shelf, font, 'ttf')] as const
      }),
    ),
  )
  const keepPicture = async (name: string) =>
    [name, await store.keepFile(shelf, await readFile(samplePicture(name)), 'png')] as const
  const backdrops = new Map(
    await Promise.all(pages.flatMap(({ backdrop }) => (backdrop ? [keepPicture(backdrop.picture)] : []))),
  )
  return {
    pictures: pictures.filter(Boolean),
    fontOf: (face) => files.get(nameOf(face))!,
    fileOf: (backdrop) => backdrops.get(backdrop)!,
  }
}
