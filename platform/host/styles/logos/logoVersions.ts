/*
 * Prepares a logo in the versions a design may need: one for light grounds, one for dark ones, and
 * a fallback for any other colour. A style's logos and a single file sent along are both first
 * brought into the same form, with content, proportions, colours and the look on their ground.
 * From there one shared function draws the versions and stores each through the `keep` it is
 * handed, so it needn't know where files go.
 */
import type { StyleDocument } from 'renderer/bridge'
import { groundsOf, type LogoLook, logoForScheme, logoInScheme, logoLook, plateFor } from 'renderer/style/document'
import type { DesignPlan, LogoFile } from '../../design/plan/DesignPlan'
import { dataAddressOf } from '../../server/files/dataAddress'
import { inkedPicture } from '../../server/files/inkedPicture'
import { extensionOf } from '../../server/files/mediaTypes'
import { pictureSize } from '../../server/files/pictureSize'
import type { Shelf, Store } from '../../store/Store'
import type { StyleFolder } from '../StyleFolder'
import { takeLogo } from './takeLogo'

type Logo = NonNullable<DesignPlan['logo']>
type Keep = (content: Buffer | string, ending: string) => Promise<string>

interface SeenLogo {
  readonly name: string
  readonly content: Buffer
  readonly ratio: number
  readonly colors: readonly string[]
  readonly isOneColor: boolean
  /** How it is drawn on the ground that it is meant for. */
  readonly look: LogoLook
}

const [dark, light] = ['#16151a', '#ffffff']

/** The logos of a style as its designs need them: they may stand on any colour. */
export async function logoOfStyle(
  document: StyleDocument,
  folder: StyleFolder,
  keep: Keep,
): Promise<DesignPlan['logo']> {
  // A scheme without a logo, or whose file can't be read, gives undefined instead of failing.
  const onGround = async (scheme: 'light' | 'dark'): Promise<SeenLogo | undefined> => {
    const logo = logoForScheme(document, scheme)
    const content = logo && (await folder.read(logo.file).catch(() => undefined))
    if (!content) return undefined
    // Logos from before have to be looked at now.
    const { colors } = logo.colors ? logo : (await takeLogo({ name: logo.file, content }, [])).picture
    // Not every record says it.
    const { width, height } = pictureSize(content) ?? { width: 1, height: 1 }
    // The colours may just have been read, so they are put into the logo before its look is worked
    // out.
    return {
      name: logo.file,
      content,
      ratio: width / height,
      colors: colors ?? [],
      isOneColor: logo.mono || logo.currentColor,
      look: logoInScheme(document, { ...logo, colors }, scheme),
    }
  }
  const [onLight, onDark] = [await onGround('light'), await onGround('dark')]
  // Both grounds need a logo; if either is missing, the design gets none.
  return onLight && onDark && versionsOf({ light: onLight, dark: onDark }, groundsOf(document), keep)
}

/** A logo that the person sent along. */
export async function logoFrom(store: Store, shelf: Shelf, file: string): Promise<DesignPlan['logo']> {
  const taken = await takeLogo({ name: file, content: store.readFile(shelf, file) }, [])
  const { width = 1, height = 1, colors, mono = false, currentColor = false } = taken.picture
  // The one file is looked at twice, on light with dark text and on dark with light text, so its
  // two looks may differ.
  const seen = (ground: string, text: string): SeenLogo => ({
    name: taken.file.name,
    content: Buffer.from(taken.file.content),
    ratio: width / height,
    colors: colors ?? [],
    isOneColor: mono,
    look: logoLook({ colors, mono, currentColor, ink: false }, ground, text),
  })
  const keep: Keep = (content, ending) => store.keepFile(shelf, content, ending)
  return { ...(await versionsOf({ light: seen(light, dark), dark: seen(dark, light) }, [], keep)), isSent: true }
}

async function versionsOf(
  seen: Readonly<Record<'light' | 'dark', SeenLogo>>,
  grounds: readonly string[],
  keep: Keep,
): Promise<Logo> {
  const inked = async ({ name, content, ratio }: SeenLogo, ink: string): Promise<LogoFile> => ({
    file: await keep(inkedPicture(content, extensionOf(name), ink), 'svg'),
    ratio,
    colors: [ink],
  })
  // A look with an ink means the logo is redrawn in that colour as SVG; otherwise its file is kept
  // unchanged.
  const drawn = async (logo: SeenLogo): Promise<LogoFile> =>
    logo.look.ink
      ? inked(logo, logo.look.ink)
      : { file: await keep(logo.content, extensionOf(logo.name)), ratio: logo.ratio, colors: logo.colors }
  // Everything but the dark version is made from the logo for light grounds.
  const main = seen.light
  const { ratio, drawing } = onPlate(main, plateFor(main.colors, grounds))
  // A logo of one colour can be inked black or white to suit a ground. Inking one of several
  // colours would lose them, so it gets a plate instead.
  return {
    light: await drawn(main),
    dark: await drawn(seen.dark),
    ...(main.isOneColor
      ? { black: await inked(main, dark), white: await inked(main, light) }
      : { plain: { file: await keep(drawing, 'svg'), ratio, colors: [] } }),
  }
}

/** A logo as a picture that brings its ground along, for pages on which a part of it would be lost. */
function onPlate({ name, content, ratio }: SeenLogo, ground: string) {
  // A logo twice as wide as high is drawn at 200 by 100. With 22 of air on each side the plate is
  // 244 by 144, a ratio of about 1.69. The picture is embedded as a data address, so the plate is
  // complete in one file.
  const [height, air] = [100, 22]
  const width = height * ratio
  const [outerWidth, outerHeight] = [width + 2 * air, height + 2 * air]
  return {
    ratio: outerWidth / outerHeight,
    drawing: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${outerWidth} ${outerHeight}" width="${outerWidth}" height="${outerHeight}"><rect width="${outerWidth}" height="${outerHeight}" rx="${air * 0.7}" fill="${ground}"/><image href="${dataAddressOf(name, content)}" x="${air}" y="${air}" width="${width}" height="${height}"/></svg>`,
  }
}
