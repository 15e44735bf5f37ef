import { readFile } from 'node:fs/promises'
import { createRequire } from 'node:module'
import { fontFileName, installedFont, type ShippedTypeface, shippedTypefaces } from 'platform/content'
import type { CatalogueFont, FontFile, StyleFont, SystemFont } from 'renderer/bridge'
import { Refusal } from '../../Refusal'
import type { StyleFolder } from '../StyleFolder'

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

export const isInCatalogue = (family: string) => typefaceOf(family) !== undefined

interface Variant {
  readonly weight?: number
  readonly italic?: boolean
}

/** The family as a font of the style: regular and bold, or one variant more of what it has. */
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
  const near = (target: number) =>
    wanted.reduce((best, file) => (Math.abs(file.weight - target) < Math.abs(best.weight - target) ? file : best))
  const chosen = weight === undefined ? [near(400), near(700)] : [near(weight)]
  const files = await Promise.all([...new Set(chosen)].map((file) => keptFile(folder, typeface, file)))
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
