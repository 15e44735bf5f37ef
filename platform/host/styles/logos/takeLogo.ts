import type { StyleDocument } from 'renderer/bridge'
import { extensionOf } from '../../server/files/mediaTypes'
import { contentOf, type TakenFile } from '../../server/files/takeInFile'
import { readLogo } from '../../workers'
import { readFonts } from '../fonts/fontFacts'
import { type MeasuredPicture, measurePicture } from '../pictures'
import type { StyleFolder } from '../StyleFolder'

interface TakenLogo {
  /** With nothing in it that only its own program or computer could show. */
  readonly file: TakenFile
  readonly picture: MeasuredPicture
}

/** A font that the letters of a logo may be set in. */
export interface FontAtHand {
  readonly name: string
  readonly content: () => Promise<Buffer>
}

/** Looks at a logo as it comes in. What can't be looked at is kept as it is. */
export async function takeLogo(taken: TakenFile, fonts: readonly FontAtHand[]): Promise<TakenLogo> {
  const content = await contentOf(taken)
  const measured = measurePicture(taken.name, content)
  const isDrawing = extensionOf(taken.name) === 'svg'
  const text = isDrawing ? content.toString('utf8') : ''
  const letters = /<(?:\w+:)?text[\s>]/.test(text) ? await opened(fonts) : []
  const read = await readLogo(content, isDrawing, letters).catch(() => undefined)
  if (!read) return { file: taken, picture: { ...measured, mono: false, currentColor: false } }
  const { content: whole, width, height, colors, isOneColor } = read
  const isSame = Buffer.from(whole).equals(content)
  const ending = isDrawing || isSame ? '' : '.png'
  return {
    file: isSame ? taken : { name: ending ? taken.name.replace(/\.\w+$/, ending) : taken.name, content: whole },
    picture: { width, height, colors, mono: isOneColor, currentColor: isOneColor && /currentcolor/i.test(text) },
  }
}

/** A style from before, whose logos nobody has looked at yet. */
export async function withSeenLogos(document: StyleDocument, folder: StyleFolder): Promise<StyleDocument> {
  const { logos } = document.logo
  if (logos.every(({ colors }) => colors !== undefined)) return document
  const seen = logos.map(async (logo) => {
    if (logo.colors !== undefined) return logo
    const picture = await folder
      .read(logo.file)
      .then((content) => takeLogo({ name: logo.file, content }, []))
      .then((taken) => taken.picture)
      // It is asked for once only.
      .catch(() => undefined)
    return { ...logo, colors: picture?.colors ?? null, mono: logo.mono && (picture?.mono ?? true) }
  })
  return { ...document, logo: { ...document.logo, logos: await Promise.all(seen) } }
}

const opened = async (fonts: readonly FontAtHand[]) =>
  (await Promise.all(fonts.map(async ({ name, content }) => readFonts(name, await content()).catch(() => [])))).flat()

/** The fonts that a style has. */
export const fontsIn = ({ fonts }: StyleDocument, folder: StyleFolder): readonly FontAtHand[] =>
  fonts.flatMap(({ files }) => files.map(({ file }) => ({ name: file, content: () => folder.read(file) })))
