/** What a page is for: nothing in particular, one placement, or a category's placements, perhaps only some of them. */
export type PagePurpose =
  { readonly kind: 'none' } | { readonly kind: 'placement'; readonly id: string } | CategoryPurpose

export interface CategoryPurpose {
  readonly kind: 'category'
  readonly id: string
  readonly only?: readonly string[]
}

/** Under which name pages carry what they are for. */
export const purposeEntry = 'brisel.pagePurpose'

const placementForm = /^placement:([a-z0-9-]{1,60})$/
const categoryForm =
  /^category:([a-z0-9-]{1,40}(?:\/[a-z0-9-]{1,40})?)(?:\[([a-z0-9-]{1,60}(?:,[a-z0-9-]{1,60}){0,19})\])?$/

/** Reads the text that a page carries, such as `category:app/icon[apple-icon,play-icon]`. */
export function parsePagePurpose(value: unknown): PagePurpose | undefined {
  if (typeof value !== 'string') return undefined
  if (value === 'none') return { kind: 'none' }
  const [, placement] = placementForm.exec(value) ?? []
  if (placement) return { kind: 'placement', id: placement }
  const [, category, only] = categoryForm.exec(value) ?? []
  return category ? { kind: 'category', id: category, ...(only && { only: only.split(',') }) } : undefined
}

export function formatPagePurpose(purpose: PagePurpose): string {
  if (purpose.kind === 'none') return 'none'
  const only = purpose.kind === 'category' && purpose.only ? `[${purpose.only.join(',')}]` : ''
  return `${purpose.kind}:${purpose.id}${only}`
}

export function withoutNarrowing(purpose: PagePurpose): PagePurpose {
  return purpose.kind === 'category' ? { kind: 'category', id: purpose.id } : purpose
}

/** A category's purpose that names the kept placements only where that says something: some of them, but not all. */
export function narrowedCategory(id: string, kept: readonly string[], all: readonly string[]): CategoryPurpose {
  return { kind: 'category', id, ...(kept.length > 0 && kept.length < all.length && { only: kept }) }
}
