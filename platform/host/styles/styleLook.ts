import type { StyleDocument, StyleLogo } from 'renderer/bridge'
import type { DesignPlan, LogoFile, StyleColors } from '../design/plan/DesignPlan'
import { paletteOfStyle } from '../design/plan/look/palettes'
import { typefacesOfStyle } from '../design/plan/look/typefacesOfStyle'
import { inkedPicture } from '../server/files/inkedPicture'
import { extensionOf } from '../server/files/mediaTypes'
import { pictureSize } from '../server/files/pictureSize'
import type { StoredStyle } from '../store/records'
import type { Shelf, Store } from '../store/Store'
import { measurePicture } from './pictures'
import { onPlainGround } from './plainGround'
import { StyleFolder } from './StyleFolder'

/** What a style gives a design, with the files as the design's own. */
export interface StyleLook extends Pick<DesignPlan, 'typefaces' | 'logo'>, StyleColors {
  readonly name: string
}

export async function styleLook(
  store: Store,
  shelf: Shelf,
  { id, name, document }: StoredStyle,
  now: Pick<DesignPlan, 'palette' | 'typefaces'>,
): Promise<StyleLook> {
  return {
    id,
    name,
    swatches: Object.fromEntries(document.swatches.map((swatch) => [swatch.id, swatch.hex.toLowerCase()])),
    palette: paletteOfStyle(document) ?? now.palette,
    typefaces: typefacesOfStyle(document, now.typefaces),
    logo: await logoOf(document, new StyleFolder(store, id), (content, ending) =>
      store.keepFile(shelf, content, ending),
    ),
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
    const { letters, colors } = measurePicture(logo.file, content)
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
  const { width = 1, height = 1, mono, letters, colors } = measurePicture(file, content)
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

function ratioOf({ width, height }: StyleLogo, content: Buffer): number {
  const size = width && height ? { width, height } : pictureSize(content)
  return size ? size.width / size.height : 1
}
