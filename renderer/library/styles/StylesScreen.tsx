import { RegionErrorBoundary } from 'renderer/interface'
import { StylesCollection, type StylesCollectionProperties } from './StylesCollection'

export interface StylesScreenProperties extends StylesCollectionProperties {
  /** The way out when the styles can't be shown. */
  readonly onHome: () => void
}

/** The person's styles, and those of installed packs. */
export const StylesScreen = ({ onHome, ...collection }: StylesScreenProperties) => (
  <RegionErrorBoundary name="the styles" back={{ label: 'Back to home', go: onHome }}>
    <StylesCollection {...collection} />
  </RegionErrorBoundary>
)
