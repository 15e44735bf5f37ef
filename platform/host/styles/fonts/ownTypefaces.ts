import type { StyleFont } from 'renderer/bridge'
import type { TypefaceFile, TypefacePair } from '../../design/plan/DesignPlan'
import { learnFamily } from '../../design/typefaces'
import type { StoredDesign } from '../../store/records'
import type { Shelf, Store } from '../../store/Store'
import type { StyleFolder } from '../StyleFolder'
import { unpackedFont } from './fontFacts'

/** Keeps a typeface of a style with a design, so that its texts can be set in it. Nothing where its files are gone. */
export async function bringTypeface(
  store: Store,
  shelf: Shelf,
  folder: StyleFolder,
  { family, files }: Pick<StyleFont, 'family' | 'files'>,
): Promise<readonly TypefaceFile[]> {
  const kept = files.map(async ({ file, weight, style, range }): Promise<TypefaceFile[]> => {
    try {
      const font = await unpackedFont(await folder.read(file))
      return [{ file: await store.keepFile(shelf, font, 'ttf'), weight: weight ?? range?.[0] ?? 400, style }]
    } catch {
      return []
    }
  })
  const own = (await Promise.all(kept)).flat()
  if (own.length > 0) learnFiles(store, shelf, family, own)
  return own
}

/** Designs go on being set in what was brought for them, also after a restart. */
export function learnTypefaces(store: Store, designs: Iterable<StoredDesign>): void {
  for (const { id, tabs } of designs)
    for (const { plan } of tabs) {
      const files: TypefacePair['files'] = plan?.typefaces.files ?? {}
      for (const [family, own] of Object.entries(files)) learnFiles(store, { design: id }, family, own)
    }
}

const learnFiles = (store: Store, shelf: Shelf, family: string, files: readonly TypefaceFile[]): void =>
  learnFamily(
    family,
    files.map(({ file, ...facts }) => ({ ...facts, path: store.filePath(shelf, file) })),
  )
