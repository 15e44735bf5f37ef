import { contrast, rgbOf } from 'basics/colors'
import { converter } from 'culori'
import type { ColorFamily, ColorTier, SchemeColorRole, StyleDocument, Swatch } from 'renderer/bridge'
import { sortByTier, swatchId, uniqueId } from 'renderer/style/document'
import type { FoundColor } from './colorsIn'

const mostColors = 12
const paper = '#ffffff'
const black = '#16181c'

/** Puts colours from sources into a style that may have some already. The first ones give it its scheme. */
export function withFoundColors(document: StyleDocument, colors: readonly SourcedColor[]): StyleDocument {
  const added = new Map<string, SourcedColor>()
  for (const color of colors.toSorted((a, b) => b.uses - a.uses)) {
    const isKnown = document.swatches.some(({ hex }) => hex === color.hex)
    const same = added.get(color.hex)
    // One source tells the name and another uses it.
    if (same ? !same.name : !isKnown && added.size < mostColors)
      added.set(color.hex, { ...color, ...(same && { uses: same.uses, source: same.source }) })
  }
  if (!added.size) return document
  const swatches = newSwatches(document, [...added.values()])
  const all = { ...document, swatches: [...document.swatches, ...swatches] }
  const begun = document.schemes.length ? all : withScheme(all, 'light')
  const families = familiesOf(swatches)
  return {
    ...begun,
    colorUse: Object.fromEntries(
      begun.schemes.map(({ id }) => [id, sortByTier([...(document.colorUse[id] ?? []), ...families])]),
    ),
  }
}

type SourcedColor = FoundColor & { readonly source: string }

/** "Tide 700" and "Tide 200" are two shades of one colour. */
function newSwatches(document: StyleDocument, colors: readonly SourcedColor[]): readonly Swatch[] {
  const old = document.swatches.map(({ ramp }) => ramp)
  const ramps = new Map<string, string>()
  return colors.map(({ hex, source, name = colorName(hex) }) => {
    const [, family = name, step = ''] = /^(.+?) (\d{2,4})$/.exec(name) ?? []
    const known = step ? ramps.get(family) : undefined
    const plain = family.toLowerCase().replace(/[^\p{L}\p{N}]+/gu, '-')
    const ramp = known ?? uniqueId([...old, ...ramps.values()], plain)
    ramps.set(step ? family : ramp, ramp)
    const number = ramp.slice(plain.length + 1)
    return {
      id: swatchId(ramp, step),
      ramp,
      step,
      name: [family, number, step].filter(Boolean).join(' '),
      hex,
      roles: [],
      semanticRoles: [],
      found: source,
      provisional: false,
    }
  })
}

/** A scheme made of the style's own colours: the one that reads best on the other, and the strongest as its accent. */
export function withScheme(document: StyleDocument, scheme: 'light' | 'dark'): StyleDocument {
  const byLight = document.swatches.toSorted((a, b) => contrast(b.hex, black) - contrast(a.hex, black))
  const isPaper = ({ hex }: Swatch) => contrast(hex, black) > 13
  const isInk = ({ hex }: Swatch) => contrast(hex, paper) > 9
  const [light, dark] = [byLight.find(isPaper), byLight.findLast(isInk)]
  const [ground, ink] = scheme === 'light' ? [light, dark] : [dark, light]
  const groundHex = ground?.hex ?? (scheme === 'light' ? paper : black)
  const accent = document.swatches.find(
    (swatch) => swatch !== ground && swatch !== ink && isStrong(swatch.hex) && contrast(swatch.hex, groundHex) > 2.5,
  )
  const filled = { background: ground, foreground: ink, accent } as const
  const colors: Partial<Record<SchemeColorRole, string>> = { background: groundHex }
  for (const [role, swatch] of Object.entries(filled)) if (swatch) colors[role as SchemeColorRole] = swatch.hex
  return {
    ...document,
    schemes: [...document.schemes.filter(({ id }) => id !== scheme), { id: scheme, colors }],
    swatches: document.swatches.map((swatch) => {
      const roles = Object.entries(filled).flatMap(([role, filling]) => (filling === swatch ? [{ scheme, role }] : []))
      const others = swatch.roles.filter((role) => role.scheme !== scheme)
      return roles.length || others.length < swatch.roles.length ? { ...swatch, roles: [...others, ...roles] } : swatch
    }),
  }
}

/** The strongest colour leads, a second one sets accents, and what is quiet carries the rest. */
function familiesOf(swatches: readonly Swatch[]): readonly ColorFamily[] {
  const ramps = new Map<string, [Swatch, ...Swatch[]]>()
  for (const swatch of swatches) {
    const shades = ramps.get(swatch.ramp)
    if (shades) shades.push(swatch)
    else ramps.set(swatch.ramp, [swatch])
  }
  const strong = [...ramps].flatMap(([ramp, [first]]) => (isStrong(first.hex) ? [ramp] : []))
  const tierOf = (ramp: string): ColorTier => {
    if (ramp === strong[0]) return 'main'
    if (ramp === strong[1]) return 'accent'
    return strong.includes(ramp) ? 'available' : 'supporting'
  }
  return [...ramps].map(([ramp, shades]) => {
    const [{ id: key, name, step }] = shades
    const rampName = step ? name.slice(0, -step.length - 1) : name
    // The most used shade stands for the others, which are listed from dark to light.
    const colors = shades.toSorted((a, b) => Number(b.step) - Number(a.step)).map(({ id }) => id)
    return { id: ramp, key, colors, tier: tierOf(ramp), note: null, roleNote: '', ramp, rampName, name: rampName }
  })
}

const chroma = converter('oklch')

/** Whether the eye sees a colour, and not a shade of paper or ink: navy and deep green are colours. */
const isStrong = (hex: string): boolean => (chroma(hex)?.c ?? 0) > 0.055

type Hue = readonly [upTo: number, name: string]

const hues: readonly [Hue, ...Hue[]] = [
  [14, 'Red'],
  [40, 'Orange'],
  [66, 'Yellow'],
  [160, 'Green'],
  [195, 'Teal'],
  [250, 'Blue'],
  [290, 'Violet'],
  [338, 'Pink'],
]

/** What people would call a colour that nobody has named. */
export function colorName(hex: string): string {
  const [red, green, blue] = rgbOf(hex)
  const [most, least] = [Math.max(red, green, blue), Math.min(red, green, blue)]
  const light = (most + least) / 510
  if (most - least < 26) return light > 0.92 ? 'Paper' : light < 0.2 ? 'Ink' : 'Grey'
  const span = most - least
  const sector =
    most === red ? ((green - blue) / span + 6) % 6 : most === green ? (blue - red) / span + 2 : (red - green) / span + 4
  // The circle ends where it begins.
  const [, name] = hues.find(([upTo]) => sector * 60 < upTo) ?? hues[0]
  return light > 0.8 ? `Pale ${name.toLowerCase()}` : light < 0.28 ? `Deep ${name.toLowerCase()}` : name
}
