import { existsSync } from 'node:fs'
import type { FontFile } from 'renderer/bridge'
import { fontVariants } from 'renderer/style/document'
import type { DesignPlan, TypefaceFile } from '../../design/plan/DesignPlan'
import { allContents, type OpenScene } from '../../design/scene/OpenScene'
import { isShipped, learnFont } from '../../design/typefaces'
import { fileOfWorkspace } from '../../snapshot/addresses'
import type { StoredDesign } from '../../store/records'
import type { Shelf, Store } from '../../store/Store'
import type { StyleFolder } from '../StyleFolder'
import { unpackedFont } from './fontFacts'

/** Keeps the fonts of a style's typeface with a design, so that its texts can be set in them. Nothing where their files are gone. */
export async function bringTypeface(
  store: Store,
  shelf: Shelf,
  folder: StyleFolder,
  files: readonly FontFile[],
): Promise<readonly TypefaceFile[]> {
  const variants = fontVariants(files)
  const kept = new Map<string, string>()
  for (const file of new Set(variants.map((variant) => variant.file))) {
    const font = await folder.read(file).then(unpackedFont, () => undefined)
    if (font) kept.set(file, await store.keepFile(shelf, font, 'ttf'))
  }
  for (const file of kept.values()) learnFont(file, store.filePath(shelf, file))
  return variants.flatMap(({ file: source, ...facts }) => {
    const file = kept.get(source)
    return file ? { file, ...facts } : []
  })
}

/** Designs go on being set in what was brought for them, also after a restart or in a copy. */
export function learnTypefaces(store: Store, designs: Iterable<StoredDesign>): void {
  for (const { id, tabs } of designs)
    for (const { plan, scenePlan } of tabs)
      for (const { file } of [plan, scenePlan].flatMap(typefaceFiles))
        learnFont(file, store.filePath({ design: id }, file))
}

/** The same for what lies with a scene: a design from elsewhere has no plan that names it. */
export function learnFontsIn(store: Pick<Store, 'filePath'>, shelf: Shelf, open: OpenScene): void {
  const typefaces = allContents(open).flatMap(({ values }) => values.textFont?.typeface ?? [])
  const files = typefaces.flatMap(({ name, fonts }) =>
    isShipped(name) ? [] : fonts.map(({ uri }) => fileOfWorkspace(uri)),
  )
  for (const file of new Set(files)) {
    const path = store.filePath(shelf, file)
    if (existsSync(path)) learnFont(file, path)
  }
}

/** What a plan is set in beside the studio's own typefaces. */
export const typefaceFiles = (plan: DesignPlan | undefined): readonly TypefaceFile[] =>
  Object.values(plan?.typefaces.files ?? {}).flat()
