import { purposeEntry } from 'configurations/purposes'
import type { TrelvoEngine } from 'editor-kit'
import type { BlockId } from 'editor-kit/module'
import { pageHolder } from '../canvas/layout/pageHolder'
import { separatePages } from '../canvas/layout/setupLayout'
import type { Setup } from '../setups/Setup'
import type { VariantPage } from './VariantPage'

type PageMarks = Omit<VariantPage, 'scene'>

const variantEntry = 'brisel.variant'

const metadataOf = ({ block }: Pick<TrelvoEngine, 'block'>, page: BlockId, key: string) =>
  block.hasMetadata(page, key) ? block.getMetadata(page, key) : null

export const variantOf = (engine: Pick<TrelvoEngine, 'block'>, page: BlockId) => metadataOf(engine, page, variantEntry)

export const variantsOnPages = (engine: Pick<TrelvoEngine, 'block' | 'scene'>): readonly string[] =>
  engine.scene.get() === null ? [] : engine.scene.getPages().flatMap((page) => variantOf(engine, page) ?? [])

/** Which variant the person looks at; null is the design as it was before any. */
export function currentVariantId(engine: Pick<TrelvoEngine, 'block' | 'scene'>): string | null {
  const current = engine.scene.getCurrentPage()
  return (current !== null && variantOf(engine, current)) || (variantsOnPages(engine)[0] ?? null)
}

/**
 * Finds for each coming page the one whose place it takes: that of its purpose, else of its size, else the next that is free.
 * Gives positions in `present`, and nothing where no page is left.
 */
export function matchPages(
  coming: readonly PageMarks[],
  present: readonly PageMarks[],
): readonly (number | undefined)[] {
  const free = new Map(present.entries())
  const matches = coming.map((): number | undefined => undefined)
  const rules: readonly ((page: PageMarks, other: PageMarks) => boolean)[] = [
    ({ purpose }, other) => !!purpose && purpose === other.purpose,
    ({ width, height }, other) => Math.abs(width - other.width) < 0.5 && Math.abs(height - other.height) < 0.5,
    () => true,
  ]
  for (const fits of rules)
    for (const [index, page] of coming.entries()) {
      if (matches[index] !== undefined) continue
      const [match] = [...free].find(([, other]) => fits(page, other)) ?? []
      if (match === undefined) continue
      free.delete(match)
      matches[index] = match
    }
  return matches
}

/**
 * Puts these pages in place of all that the scene has, as one step of the history. When one can't be read, none comes. Nothing happens
 * between the end of `beforeLeaving`, which is given the coming pages, and the change.
 */
export async function replacePagesWithVariant(
  engine: TrelvoEngine,
  setup: Setup,
  pages: readonly VariantPage[],
  variant?: string,
  beforeLeaving: (coming: readonly BlockId[]) => Promise<unknown> = async () => {},
): Promise<void> {
  if (pages.length === 0) throw new Error('A variant without pages can’t take the place of a design.')
  const { block, scene, editor } = engine
  const loaded = await loadPages(engine, pages, beforeLeaving)
  const former = fromCurrentPage(engine)
  const matches = matchPages(
    pages,
    former.map((page) => ({
      purpose: metadataOf(engine, page, purposeEntry),
      width: block.getWidth(page),
      height: block.getHeight(page),
    })),
  ).map((position) => (position === undefined ? undefined : former[position]))
  const holder = pageHolder(engine)
  for (const [index, page] of loaded.entries()) {
    if (variant) block.setMetadata(page, variantEntry, variant)
    const match = matches[index]
    if (match === undefined) block.appendChild(holder, page)
    else takePlace(engine, page, match)
  }
  for (const page of scene.getPages()) if (!loaded.includes(page)) block.destroy(page)
  separatePages(engine, setup, scene.getPages())
  setup.scene.refresh?.(engine, scene.getPages())
  editor.addUndoStep()
}

async function loadPages(
  { block }: TrelvoEngine,
  pages: readonly VariantPage[],
  beforeLeaving: (coming: readonly BlockId[]) => Promise<unknown>,
): Promise<readonly BlockId[]> {
  const loaded: BlockId[] = []
  try {
    for (const { scene } of pages) {
      const [page, ...others] = await block.loadFromString(scene)
      for (const other of others) block.destroy(other)
      if (page === undefined) throw new Error('A page of the variant is empty.')
      loaded.push(page)
    }
    await beforeLeaving(loaded)
    return loaded
  } catch (error) {
    for (const page of loaded) block.destroy(page)
    throw error
  }
}

/** The scene's pages, beginning with the one that the person looks at. */
function fromCurrentPage({ scene }: TrelvoEngine): readonly BlockId[] {
  const pages = scene.getPages()
  const start = Math.max(0, pages.indexOf(scene.getCurrentPage() ?? -1))
  return [...pages.slice(start), ...pages.slice(0, start)]
}

function takePlace(engine: TrelvoEngine, page: BlockId, former: BlockId): void {
  const { block } = engine
  // biome-ignore lint/style/noNonNullAssertion: a page stands in the scene, or in its stack
  const parent = block.getParent(former)!
  block.insertChild(parent, page, block.getChildren(parent).indexOf(former))
  const purpose = metadataOf(engine, former, purposeEntry)
  if (purpose) block.setMetadata(page, purposeEntry, purpose)
  block.setPositionX(page, block.getPositionX(former))
  block.setPositionY(page, block.getPositionY(former))
  block.destroy(former)
}
