/*
 * Small readers for a style's imagery and graphics, with the list of roles that an image can have.
 */
import type { Imagery, StyleDocument, StyleGraphic } from 'renderer/bridge'

export const imageryHasGenerated = (imagery: Imagery): boolean => imagery.images.some(({ generated }) => generated)

export const imageryLabel = (_imagery: Imagery): string => 'Imagery'

/**
 * Takes the first `count` entries in their stated order; fewer give a shorter line, and none an
 * empty string.
 */
export const imageryStyleLine = (imagery: Imagery, count = 4): string => imagery.style.show.slice(0, count).join(' · ')

/** Graphics that fill a surface. */
export const surfaceGraphics = ({ graphics }: StyleDocument): readonly StyleGraphic[] =>
  graphics.filter(({ kind }) => kind === 'gradient' || kind === 'texture')

/**
 * `as const` keeps the ids as literal types, so a union of roles can be derived from the list.
 */
export const imageRoles = [
  { id: 'hero', label: 'Hero' },
  { id: 'product', label: 'Product' },
  { id: 'people', label: 'People' },
  { id: 'texture', label: 'Texture' },
  { id: 'illustration', label: 'Illustration' },
  { id: 'mark', label: 'Mark' },
  { id: 'other', label: 'Other' },
] as const
