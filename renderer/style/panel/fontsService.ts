import type { CatalogueFont, StyleFontRequest, StyleFontResult } from 'renderer/bridge'

/** A typeface of the catalogue as it is asked for, for a role or only to have it. */
export interface ChosenFont extends Pick<CatalogueFont, 'family'>, Partial<Omit<CatalogueFont, 'family'>> {
  readonly weight?: number
  readonly italic?: boolean
  readonly role?: string
}

/** The font catalogue, where there is a conversation to look it up for. */
export interface FontsService {
  readonly search: (
    query: string,
    page: number,
  ) => Promise<{ readonly fonts: readonly CatalogueFont[]; readonly nextPage: number | null }>
  /** Resolves once the style has the files; a failure reaches the caller. */
  readonly choose: (font: ChosenFont) => Promise<void>
}

export type FontAction = (request: StyleFontRequest) => Promise<StyleFontResult | null>
