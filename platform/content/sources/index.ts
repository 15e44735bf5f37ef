import type { ContentSource } from '../ContentSource'
import { colors } from './colors'
import { textComponents } from './components'
import { crops, pages } from './formats'
import { images } from './images'
import { blurs, effects, filters } from './looks'
import { shapes } from './shapes'
import { stickers } from './stickers'
import { text } from './text'
import { textCurves, textStyles } from './textStyles'
import { typeface } from './typeface'

export const sources: readonly ContentSource[] = [
  typeface,
  text,
  textStyles,
  textCurves,
  textComponents,
  shapes,
  stickers,
  images,
  colors,
  crops,
  pages,
  effects,
  blurs,
  filters,
]
