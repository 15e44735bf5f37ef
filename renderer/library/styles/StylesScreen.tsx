import type { StyleSummary } from 'renderer/bridge'

export interface StylesScreenProperties {
  readonly brands: readonly StyleSummary[]
  readonly onOpen: (style: StyleSummary) => void
  readonly onCreate: () => void
  readonly onError: (message: string) => void
  /** Only while packs can be made. */
  readonly onCreatePack?: (style: StyleSummary) => void
  /** The way out when the styles can't be shown. */
  readonly onHome: () => void
}

/** The person's styles, and those of installed packs. */
export function StylesScreen(_: StylesScreenProperties) {
  return (
    <section className="collection">
      <h1>Styles</h1>
    </section>
  )
}
