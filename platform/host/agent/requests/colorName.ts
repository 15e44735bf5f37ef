import { rgbOf } from 'basics/colors'
import type { Translated } from '../../design/plan/DesignPlan'

/** Where a hue ends on the colour wheel, and what it's called. */
const hues: readonly (readonly [end: number, en: string, de: string])[] = [
  [14, 'red', 'rot'],
  [40, 'orange', 'orange'],
  [66, 'yellow', 'gelb'],
  [162, 'green', 'grün'],
  [195, 'turquoise', 'türkis'],
  [250, 'blue', 'blau'],
  [290, 'purple', 'lila'],
  [342, 'pink', 'pink'],
  [360, 'red', 'rot'],
]

/** What people call a colour. */
export function colorName(hex: string): Translated<string> {
  const [r, g, b] = rgbOf(hex).map((channel) => channel / 255)
  const [most, least] = [Math.max(r, g, b), Math.min(r, g, b)]
  const [light, spread] = [(most + least) / 2, most - least]
  if (light > 0.93) return { en: 'white', de: 'weiß' }
  if (light < 0.12) return { en: 'black', de: 'schwarz' }
  if (spread < 0.09) return { en: 'grey', de: 'grau' }
  const turn = most === r ? (g - b) / spread : most === g ? (b - r) / spread + 2 : (r - g) / spread + 4
  const hue = (turn * 60 + 360) % 360
  const [, en, de] = hues.find(([end]) => hue <= end)!
  if (en === 'orange' && light < 0.42) return { en: 'brown', de: 'braun' }
  const [shade, ton] = light < 0.3 ? ['dark ', 'dunkel'] : light > 0.78 ? ['light ', 'hell'] : ['', '']
  return { en: `${shade}${en}`, de: `${ton}${de}` }
}
