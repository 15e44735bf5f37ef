import type { StyleDocument, StyleLogo } from 'renderer/bridge'
import type { RoleType } from 'renderer/style/document'
import type { DesignPlan, LogoFile, StyleColors, TypefaceFile } from '../design/plan/DesignPlan'
import { colorNamesOf } from '../design/plan/look/ownColors'
import { paletteOfStyle } from '../design/plan/look/palettes'
import { comesAlong, typefacesOfStyle, typesInDesigns } from '../design/plan/look/typefacesOfStyle'
import { standIn } from '../design/typefaces'
import { inkedPicture } from '../server/files/inkedPicture'
import { extensionOf } from '../server/files/mediaTypes'
import { pictureSize } from '../server/files/pictureSize'
import type { StoredStyle } from '../store/records'
import type { Shelf, Store } from '../store/Store'
import { inksOf } from '../workers'
import { bringTypeface } from './fonts/ownTypefaces'
import { measurePicture } from './pictures'
import { onPlainGround } from './plainGround'
import { StyleFolder } from './StyleFolder'

/** What a style gives a design, with the files as the design's own. */
export interface StyleLook extends Pick<DesignPlan, 'typefaces' | 'logo'>, StyleColors {
  readonly name: string
  /** Typefaces that the style names and has no file of, with what its designs are set in instead. */
  readonly standIns: readonly { readonly named: string; readonly family: string }[]
}

export async function styleLook(
  store: Store,
  shelf: Shelf,
  { id, name, document }: StoredStyle,
  now: Pick<DesignPlan, 'palette' | 'typefaces' | 'style'>,
): Promise<StyleLook> {
  const folder = new StyleFolder(store, id)
  // A design that wore another style keeps nothing of it.
  const before = now.style && now.style.id !== id ? { display: standIn, text: standIn } : now.typefaces
  const files: Record<string, readonly TypefaceFile[]> = { ...before.files }
  const brought = typesInDesigns(document).filter((type) => !comesAlong(type))
  for (const family of new Set(brought.map((type) => type.family))) {
    const all = brought.flatMap((type) => (type.family === family ? type.files : []))
    const own = await bringTypeface(store, shelf, folder, all)
    if (own.length > 0) files[family] = own
  }
  const canBeSet = (type: RoleType) => comesAlong(type) || (files[type.family]?.length ?? 0) > 0
  return {
    id,
    name,
    standIns: typesInDesigns(document).flatMap((type) => {
      const family = canBeSet(type) ? type.family : standIn
      return family === type.named || type.source === 'system' ? [] : { named: type.named, family }
    }),
    swatches: Object.fromEntries(document.swatches.map((swatch) => [swatch.id, swatch.hex.toLowerCase()])),
    names: colorNamesOf(document),
    palette: paletteOfStyle(document) ?? now.palette,
    typefaces: { ...typefacesOfStyle(document, before, canBeSet), files },
    logo: await logoOf(document, folder, (content, ending) => store.keepFile(shelf, content, ending)),
  }
}

type Ground = 'light' | 'dark'

/** What a logo that may have any colour is drawn in. */
const inks: Readonly<Record<Ground, string>> = { light: '#16151a', dark: '#ffffff' }

/** The logo made for a ground; else one in a single colour, which then suits it; else the style's main one. */
async function logoOf(
  { logo: { logos }, schemes }: StyleDocument,
  folder: StyleFolder,
  keep: (content: Buffer | string, ending: string) => Promise<string>,
): Promise<DesignPlan['logo']> {
  const ordered = logos.toSorted((a, b) => Number(b.primary) - Number(a.primary))
  let plain: ReturnType<typeof onPlainGround> | undefined
  const versionFor = async (ground: Ground): Promise<LogoFile | undefined> => {
    const made = ordered.find(({ backgrounds, readableOn }) => [...backgrounds, ...(readableOn ?? [])].includes(ground))
    const logo = made ?? ordered.find(({ mono }) => mono) ?? ordered[0]
    if (!logo) return undefined
    const content = await folder.read(logo.file).catch(() => undefined)
    if (!content) return undefined
    const ending = extensionOf(logo.file)
    const ink = schemes.find(({ id }) => id === ground)?.colors.foreground ?? inks[ground]
    const isInked = logo.mono && (!made || logo.currentColor)
    const ratio = ratioOf(logo, content)
    if (isInked) return { file: await keep(inkedPicture(content, ending, ink), 'svg'), ratio }
    const { letters, colors } = await colorsOfLogo(logo.file, content)
    const version = { file: await keep(content, ending), ratio, letters, colors }
    if (colors?.length || letters) plain ??= onPlainGround(logo.file, content, version)
    return version
  }
  const [light, dark] = [await versionFor('light'), await versionFor('dark')]
  if (!light || !dark) return undefined
  return { light, dark, ...(plain && { plain: { file: await keep(plain.drawing, 'svg'), ratio: plain.ratio } }) }
}

/** A logo that the person sent along: in one colour it suits every ground, else it may bring its own. */
export async function logoFrom(store: Store, shelf: Shelf, file: string): Promise<DesignPlan['logo']> {
  const content = store.readFile(shelf, file)
  const { width = 1, height = 1, mono } = measurePicture(file, content)
  const { letters, colors } = await colorsOfLogo(file, content)
  const ratio = width / height
  const inked = async (ground: Ground): Promise<LogoFile> => ({
    file: await store.keepFile(shelf, inkedPicture(content, extensionOf(file), inks[ground]), 'svg'),
    ratio,
  })
  if (mono) return { light: await inked('light'), dark: await inked('dark') }
  const own = { file, ratio, letters, colors }
  const plain = onPlainGround(file, content, own)
  return {
    light: own,
    dark: own,
    plain: { file: await store.keepFile(shelf, plain.drawing, 'svg'), ratio: plain.ratio },
  }
}

/** A drawing says its colours; those of pixels are counted. */
async function colorsOfLogo(file: string, content: Buffer): Promise<Pick<LogoFile, 'letters' | 'colors'>> {
  if (extensionOf(file) === 'svg') return measurePicture(file, content)
  const [letters, ...colors] = await inksOf(content)
  return { letters, colors }
}

function ratioOf({ width, height }: StyleLogo, content: Buffer): number {
  const size = width && height ? { width, height } : pictureSize(content)
  return size ? size.width / size.height : 1
}
