/** What of a style is being looked at and edited. */
export type StyleSelection =
  | { readonly kind: 'logo' }
  | { readonly kind: 'swatch'; readonly id: string }
  | { readonly kind: 'text'; readonly id: string }
  | { readonly kind: 'graphic'; readonly index: number }
  | { readonly kind: 'image'; readonly index: number }
  | { readonly kind: 'highlight'; readonly index: number }
  | { readonly kind: 'generalHighlight' }
  | { readonly kind: 'cta'; readonly variant: 'primary' | 'secondary' }
  | { readonly kind: 'pairing'; readonly id: string }

const parts = ['kind', 'id', 'index', 'variant'] as const

/** The same for equal selections, in whatever order their members were written. */
export const selectionKey = (selection: StyleSelection | null | undefined): string =>
  selection ? JSON.stringify(parts.map((part) => (selection as Partial<Record<string, unknown>>)[part] ?? null)) : ''

export const isSameSelection = (a: StyleSelection | null | undefined, b: StyleSelection | null | undefined): boolean =>
  selectionKey(a) === selectionKey(b)
