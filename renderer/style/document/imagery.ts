import type { Imagery, StyleDocument, StyleGraphic } from 'renderer/bridge'

export const imageryHasGenerated = (imagery: Imagery): boolean => imagery.images.some(({ generated }) => generated)

export const imageryLabel = (_imagery: Imagery): string => 'Imagery'

export const imageryStyleLine = (imagery: Imagery, count = 4): string => imagery.style.show.slice(0, count).join(' · ')

/** Graphics that fill a surface. */
export const surfaceGraphics = ({ graphics }: StyleDocument): readonly StyleGraphic[] =>
  graphics.filter(({ kind }) => kind === 'gradient' || kind === 'texture')
