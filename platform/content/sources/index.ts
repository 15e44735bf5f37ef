/*
 * Gathers the content sources into one list, from which other code can take them without knowing
 * the modules behind it. Sizes and durations of the media are passed on beside it.
 */
import type { ContentSource } from '../ContentSource'
import { captionPresets } from './captionStyles'
import { colors } from './colors'
import { textComponents } from './components'
import { crops, filmPages, pages } from './formats'
import { images } from './images'
import { blurs, duotoneFilters, effects, filters, lutFilters } from './looks'
import { films, sounds } from './media'
import { shapes } from './shapes'
import { stickers } from './stickers'
import { filmTemplates, templates } from './templates'
import { text } from './text'
import { textCurves, textStyles } from './textStyles'
import { typeface } from './typeface'

/**
 * Filters and pages occur whole and again in parts under ids of their own, so some assets are
 * listed twice.
 */
export const sources: readonly ContentSource[] = [
  typeface,
  text,
  textStyles,
  textCurves,
  textComponents,
  captionPresets,
  shapes,
  stickers,
  images,
  films,
  sounds,
  templates,
  filmTemplates,
  colors,
  crops,
  pages,
  filmPages,
  effects,
  blurs,
  filters,
  lutFilters,
  duotoneFilters,
]

export { filmSeconds, filmSize, films, soundSeconds, sounds } from './media'
