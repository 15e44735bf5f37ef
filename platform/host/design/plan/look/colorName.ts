import { converter } from 'culori'
import type { Translated } from '../DesignPlan'

const oklch = converter('oklch')

/** Hues by the degree at which the next one begins. */
const hues: readonly (readonly [until: number, en: string, de: string])[] = [
  [8, 'pink', 'pink'],
  [36, 'red', 'rot'],
  [72, 'orange', 'orange'],
  [115, 'yellow', 'gelb'],
  [170, 'green', 'grün'],
  [225, 'turquoise', 'türkis'],
  [270, 'blue', 'blau'],
  [345, 'purple', 'lila'],
  [360, 'pink', 'pink'],
]

/** What people call a colour. */
export function colorName(color: string): Translated<string> {
  const { l: light = 0, c: strength = 0, h: hue = 0 } = oklch(color) ?? {}
  const isWarm = hue > 45 && hue < 115
  const shade = (en: string, de: string, pale = 0.78): Translated<string> => {
    if (light < 0.46) return { en: `dark ${en}`, de: `dunkel${de}` }
    return light > pale ? { en: `light ${en}`, de: `hell${de}` } : { en, de }
  }
  if (strength < (isWarm ? 0.014 : 0.02)) {
    if (light < 0.3) return { en: 'black', de: 'schwarz' }
    return light > 0.95 ? { en: 'white', de: 'weiß' } : shade('grey', 'grau')
  }
  if (isWarm && light < 0.6) return shade('brown', 'braun')
  if (isWarm && strength < 0.06) return light > 0.88 ? { en: 'cream', de: 'creme' } : { en: 'beige', de: 'beige' }
  const [, en, de] = hues.find(([until]) => hue <= until) ?? ['', '', '']
  return shade(en, de, isWarm ? 0.9 : 0.78)
}

/** What a colour is a shade of. Light blue is blue, but light red and light orange are pink to who wants none. */
export const hueName = (color: string): string =>
  colorName(color)
    .en.replace(/light (?:red|orange)/, 'pink')
    .replace(/.* /, '')
