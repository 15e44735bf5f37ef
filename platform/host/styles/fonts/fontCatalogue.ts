import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { fontFileName, installedFont, type ShippedTypeface, shippedTypefaces } from 'platform/content'
import type { CatalogueFont, FontFile, StyleFont, SystemFont } from 'renderer/bridge'
import { nearestWeight } from 'renderer/style/document'
import { Refusal } from '../../Refusal'
import type { StyleFolder } from '../StyleFolder'
import { isSameFamily } from './fontNames'

// The typefaces that a style can take without anybody's licence: those that come with the studio.

const { resolve } = createRequire(import.meta.url)
const pageLength = 5

const catalogueEntry = ({ name, files }: ShippedTypeface): CatalogueFont => ({
  family: name,
  weights: [...new Set(files.map(({ weight }) => weight))],
  italics: files.some(({ style }) => style === 'italic'),
})

export function searchCatalogue(query: string, page: number) {
  const wanted = query.trim().toLowerCase()
  const found = shippedTypefaces.filter(({ name }) => name.toLowerCase().includes(wanted)).map(catalogueEntry)
  const end = (page + 1) * pageLength
  return { fonts: found.slice(end - pageLength, end), nextPage: end < found.length ? page + 1 : null }
}

const typefaceOf = (family: string) => shippedTypefaces.find(({ name }) => name === family)

/** As the catalogue spells it. */
export const catalogueFamily = (family: string): string | undefined =>
  shippedTypefaces.find(({ name }) => isSameFamily(name, family))?.name

/** What typefaces of a kind are called, or the general name after them in a style sheet, with the open one that comes closest. */
const kinds = (
  [
    ['mono(?:space)?|code|courier|consol\\w*|menlo|typewriter', 'JetBrains Mono'],
    ['cursive|script|hand(?:writ\\w*)?|brush|marker|calligra\\w*|signature', 'Caveat'],
    ['condensed|compressed|narrow|impact|anton|oswald|din', 'Bebas Neue'],
    ['sans(?:-serif)?|grotes[kq]\\w*|gothic', 'DM Sans'],
    [
      'serif|slab|roman|anti(?:qua|ka)|old ?style|times|georgia|garamond|bodoni|didot|caslon|baskerville|palatino|minion|sabon|cambria|century|bookman|playfair|merriweather|lora|tiempos|canela|cooper|caledonia|utopia|perpetua|rockwell|clarendon',
      'Fraunces',
    ],
  ] as const
).map(([words, name]) => [new RegExp(`(?<!\\p{L})(?:${words})(?!\\p{L})`, 'iu'), name] as const)

/** The open typeface nearest to one that isn't there. `others`: what its style sheet names after it. */
export const closestMatch = (family: string, others = ''): string =>
  [family, others].flatMap((said) => kinds.find(([words]) => words.test(said))?.[1] ?? [])[0] ?? 'DM Sans'

interface Variant {
  readonly weight?: number
  readonly italic?: boolean
}

/** The family as a font of the style: all that comes along, or one variant more of it. */
export async function catalogueFont(
  folder: StyleFolder,
  face: string,
  family: string,
  { weight, italic = false }: Variant = {},
  known: readonly FontFile[] = [],
): Promise<StyleFont> {
  const typeface = typefaceOf(family)
  if (!typeface) throw new Refusal(`${family} is not in the font catalogue.`)
  const inStyle = (style: 'normal' | 'italic') => typeface.files.filter((file) => file.style === style)
  const wanted = italic && inStyle('italic').length ? inStyle('italic') : inStyle('normal')
  const nearest = nearestWeight(
    weight ?? 400,
    wanted.map((file) => file.weight),
  )
  const chosen = weight === undefined ? typeface.files : wanted.filter((file) => file.weight === nearest)
  const kept = await Promise.all(chosen.map((file) => keptFile(folder, typeface, file)))
  // A variable font has all weights in one file.
  const files = kept.filter(({ file }, index) => kept.findIndex((each) => each.file === file) === index)
  const { weights, italics } = catalogueEntry(typeface)
  return {
    face,
    family,
    files: [...known.filter(({ file }) => !files.some((added) => added.file === file)), ...files],
    catalogue: { weights, italics },
    missing: false,
    localDesigns: false,
    source: 'open',
    licence: 'SIL Open Font License 1.1',
  }
}

async function keptFile(
  folder: StyleFolder,
  typeface: ShippedTypeface,
  file: ShippedTypeface['files'][number],
): Promise<FontFile> {
  const source = resolve(installedFont(typeface, file))
  // The name's ending is that of most of them; what is inside decides.
  const path = await folder.keep(`fonts/${fontFileName(typeface, file)}`, () => readFile(source))
  const isVariable = path.includes('wght')
  return {
    file: path,
    weight: isVariable ? null : file.weight,
    style: file.style,
    ...(isVariable && { range: [100, 900] }),
  }
}

/** The two fonts that count as installed on this computer. Its real ones are none of the stand-in's business. */
const installed = ['Inter', 'JetBrains Mono'].flatMap((name) => typefaceOf(name) ?? [])

const keyOf = ({ name }: ShippedTypeface) => name.toLowerCase().replaceAll(' ', '-')

export const systemFonts: readonly SystemFont[] = installed.map((typeface) => ({
  family: typeface.name,
  key: keyOf(typeface),
  files: typeface.files.map(({ weight, style }, index) => ({ index, weight, italic: style === 'italic' })),
}))

export const isInstalled = (family: string) => installed.some(({ name }) => name === family)

/** The file behind the address of an installed font. */
export function systemFontFile(key: string, index: number): string | undefined {
  const typeface = installed.find((each) => keyOf(each) === key)
  const file = typeface?.files[index]
  return typeface && file && resolve(installedFont(typeface, file))
}
