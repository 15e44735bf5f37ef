import { contrast, mixedColor, readableOn } from 'basics/colors'
import { inTurn } from 'basics/lists'
import type { ColorTier, StyleDocument } from 'renderer/bridge'
import { schemeColors, schemeIds } from 'renderer/style/document'
import type { Palette } from '../DesignPlan'
import { hueName } from './colorName'
import { ledBy } from './ownColors'

/** The parts that colours play on a page. */
export const paletteRoles = ['ground', 'ink', 'accent', 'second', 'soft'] as const

const palette = (name: string, ground: string, ink: string, accent: string, second: string, soft: string): Palette => ({
  name,
  ground,
  ink,
  accent,
  second,
  soft,
})

/** What designs are made in when nobody asks for a colour. */
export const palettes: readonly [Palette, ...Palette[]] = [
  palette('clay', '#f6f0e6', '#26302b', '#d65a31', '#557566', '#ead9c0'),
  palette('iris', '#f6f3ff', '#1b1740', '#ff6b4a', '#5b5bd6', '#cfd3ff'),
  palette('sea', '#f1f6f5', '#0e2b3a', '#f2a03d', '#2a7f8e', '#bfe0dc'),
  palette('moss', '#f4f3ea', '#1e2a1a', '#e5b13a', '#4f7b4a', '#d6e0bf'),
  palette('rose', '#fff4f1', '#3b1830', '#e0457b', '#b98ad1', '#ffd3cf'),
  palette('cherry', '#fbf3e9', '#2a1414', '#cf2e2e', '#e8a08a', '#f6d9c3'),
  palette('honey', '#fff9e8', '#2d2413', '#e2571e', '#f0b429', '#fbe3a2'),
  palette('stone', '#f2f0ec', '#16151a', '#f05d3b', '#3c4a6b', '#c9cbd6'),
]

/** Only for those who ask, or whose occasion does. */
const otherPalettes = [
  palette('sand', '#fbf6ec', '#3a3126', '#a9713a', '#d2bd9a', '#efe4cf'),
  palette('snow', '#ffffff', '#1d1d1f', '#5d6470', '#eceae6', '#f5f4f1'),
  palette('slate', '#f4f4f2', '#23262a', '#55626f', '#8b939b', '#dadcde'),
  palette('night', '#17161b', '#f4f1ea', '#f2734f', '#343a55', '#4b4e60'),
  palette('black', '#17161b', '#ffffff', '#ffffff', '#3a3940', '#5c5b64'),
  palette('paper', '#ffffff', '#111111', '#111111', '#111111', '#e4e4e2'),
  palette('pastel', '#fdf8f5', '#3a3350', '#e58fa3', '#b7d3ea', '#f7e3ba'),
  palette('earth', '#f6f1e5', '#2c2a1c', '#b4562b', '#7d7a4c', '#dccfae'),
  palette('ember', '#fbf1e6', '#3a1d12', '#f0a03c', '#b5492c', '#f3d3b4'),
  palette('confetti', '#ffd62e', '#3a1466', '#f5417d', '#22afc9', '#a4e4ee'),
  palette('neon', '#14101f', '#f6f3ff', '#3dff9e', '#e0309a', '#4b2f7a'),
  palette('fir', '#fbf5ea', '#1b2c22', '#b3262e', '#2c5a43', '#dde5d2'),
  palette('frost', '#f2f7fb', '#13263b', '#c8553d', '#4d7699', '#cfe0ed'),
  palette('retro', '#f4e7ca', '#38281d', '#c14b2c', '#2b6e6d', '#e5bd70'),
  palette('pumpkin', '#1c1723', '#f8ebd6', '#f27f1f', '#4b3562', '#6d4d87'),
]

export function paletteNamed(name: string): Palette {
  // biome-ignore lint/style/noNonNullAssertion: only those above are named
  return [...palettes, ...otherPalettes].find((each) => each.name === name)!
}

/** The colours of a design that asks for none, but may refuse some by their `hueName`. */
export function usualPalette(refused: readonly string[], seed: number, ofTheme?: Palette): Palette {
  // Pictures have tints of them: those of red are pink. Letters are dark on every page.
  const suits = ({ ground, accent, second, soft }: Palette) =>
    [ground, accent, second, soft]
      .flatMap((color) => [color, mixedColor(color, '#ffffff', 0.7)])
      .every((color) => !refused.includes(hueName(color)))
  const usual = ofTheme ?? inTurn(palettes, seed)
  return [usual, ...palettes.map((_, index) => inTurn(palettes, seed + index))].find(suits) ?? usual
}

/** A palette that somebody asked for, with another of its colours in the place of those that they refused. Letters have to be read, and stay. */
export function withoutHues(palette: Palette, refused: readonly string[]): Palette {
  const isRefused = (role: (typeof paletteRoles)[number]) => refused.includes(hueName(palette[role]))
  const other = (['second', 'accent', 'soft'] as const).find((role) => !isRefused(role)) ?? 'ink'
  const changed = paletteRoles.filter((role) => role !== 'ink' && isRefused(role))
  return { ...palette, ...Object.fromEntries(changed.map((role) => [role, palette[other]])) }
}

/** Whether a design still has its style's colours, but for what the person painted otherwise. */
export const isOfStyle = ({ name }: Palette): boolean => name.startsWith('style')

const darkName = 'style in the dark'

/** Whether a design wears the dark colours of its style. */
export const isDarkStyle = ({ name }: Palette): boolean => name === darkName

/** A style's colours in the parts that they play on a page: as its scheme says, then by how much its designs use them. */
export function paletteOfStyle(document: StyleDocument, [scheme = ''] = schemeIds(document)): Palette | undefined {
  const { swatches, colorUse } = document
  if (swatches.length === 0) return undefined
  const { background: ground = '#ffffff', foreground: ink = '#000000' } = schemeColors(document, scheme)
  const stated = document.schemes.find(({ id }) => id === scheme)?.colors.accent
  const mainColorOf = (tier: ColorTier) => {
    const family = colorUse[scheme]?.find((each) => each.tier === tier)
    return swatches.find(({ id }) => id === family?.key)?.hex
  }
  const second = mainColorOf('main') ?? stated ?? ink
  const accent = mainColorOf('accent') ?? stated ?? second
  return { name: 'style', ground, ink, accent, second, soft: mixedColor(second, ground, 0.66) }
}

/** The same for who wants it dark: the style's dark scheme, else its colours on the darkest of them. */
export function darkPaletteOfStyle(document: StyleDocument): Palette | undefined {
  const usual = paletteOfStyle(document)
  if (!usual) return undefined
  const dark = document.schemes.some(({ id }) => id === 'dark') && paletteOfStyle(document, ['dark'])
  const colors = document.swatches.flatMap(({ hex }) => (contrast(hex, '#ffffff') > 9 ? hex : []))
  const palette = dark || ledBy(usual, readableOn('#ffffff', usual.ink, ...colors))
  // Pages stand on the second colour, too.
  const second = contrast(palette.second, '#ffffff') > 4.5 ? palette.second : palette.ground
  return { ...palette, second, name: darkName }
}
