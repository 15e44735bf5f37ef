/** What a design's tab keeps about the parts of its pages that stay clear of content. */
export interface SafeZoneSettings {
  /** The three lists come from tabs stored before pages said themselves what they are for. They are read, never changed. */
  readonly placements?: readonly string[]
  readonly formats?: readonly FormatPlacements[]
  readonly pages?: readonly PagePlacements[]
  readonly custom?: readonly CustomSafeZone[]
  readonly show: boolean
}

/** The placements of every page of one size. */
export interface FormatPlacements {
  readonly width: number
  readonly height: number
  readonly placements: readonly string[]
}

/** The placements of the page that carries this key in its metadata. */
export interface PagePlacements {
  readonly key: string
  readonly placements: readonly string[]
}

export type SafeZoneUnit = 'px' | 'mm' | 'in'

/** A margin kept clear along the edges of every page. */
export interface CustomSafeZone {
  readonly name: string
  readonly unit: SafeZoneUnit
  readonly top: number
  readonly right: number
  readonly bottom: number
  readonly left: number
}
