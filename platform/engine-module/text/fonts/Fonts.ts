import type { CanvasKit, FontCollection, TypefaceFontProvider } from 'canvaskit-wasm'
import { asFailure, Failure } from '../../native/Failure'
import { builtInFontUri } from '../../schema'

/** Reads a font file; resolving its address is the reader's business. */
export type ReadFile = (uri: string) => Promise<Uint8Array>

type FontState =
  | { readonly type: 'Pending'; readonly settled: Promise<void> }
  | { readonly type: 'Ready'; readonly family: string }
  | { readonly type: 'Error'; readonly failure: Failure }

export interface FontAxis {
  readonly axis: string
  readonly value: number
}

interface FontMeasures {
  readonly ascent: number
  readonly descent: number
}

/**
 * The font files of an engine, each under its address as a family of its own. Texts are drawn in the built-in font until
 * theirs is there, and for good when it can't be had.
 */
export class Fonts {
  readonly collection: FontCollection
  /** Grows whenever texts may look different, because a font has come. */
  version = 0
  /** Told of each file that has come or failed. */
  onSettled: (uri: string) => void = () => {}
  private readonly provider: TypefaceFontProvider
  private readonly files = new Map<string, FontState>()
  private readonly measures = new Map<string, FontMeasures>()
  private readonly builtIn: readonly string[]

  constructor(
    kit: CanvasKit,
    builtIn: ReadonlyMap<string, Uint8Array>,
    private readonly read: ReadFile,
  ) {
    this.provider = kit.TypefaceFontProvider.Make()
    this.collection = kit.FontCollection.Make()
    this.collection.setDefaultFontManager(this.provider)
    const fonts = [...builtIn].filter(([uri]) => /\.(otf|ttf|woff2?)$/.test(uri))
    for (const [uri, bytes] of fonts) this.register(uri, bytes)
    // The one that new texts have comes first.
    this.builtIn = fonts.map(([uri]) => uri).sort((a, b) => Number(b === builtInFontUri) - Number(a === builtInFontUri))
  }

  /** How far a font is. The first question starts its loading. */
  request(uri: string): FontState {
    const address = fileOf(uri)
    const known = this.files.get(address)
    if (known) return known
    const pending: FontState = { type: 'Pending', settled: this.load(address) }
    this.files.set(address, pending)
    return pending
  }

  /** A failed file is asked for again when somebody names it anew. */
  retry(uri: string): void {
    if (this.files.get(fileOf(uri))?.type === 'Error') this.files.delete(fileOf(uri))
  }

  /**
   * The files for a text in this font: the font's, then those that fill its gaps. `letterFiles` have every weight, and come
   * before what the engine brings along. Only what is there is named.
   */
  filesFor(uri: string, emojiUri?: string, letterFiles: readonly string[] = []): string[] {
    const [first, ...others] = this.builtIn
    const isThere = (file: string) => this.familyOf(file) !== undefined
    const own = isThere(uri) ? fileOf(uri) : first
    const emoji = emojiUri && isThere(emojiUri) ? [fileOf(emojiUri)] : []
    return [own, ...emoji, ...letterFiles.filter(isThere), first, ...others].filter(
      (file, index, all): file is string => file !== undefined && all.indexOf(file) === index,
    )
  }

  /** The names of these files' fonts. */
  familiesFor(...files: Parameters<Fonts['filesFor']>): string[] {
    return this.filesFor(...files).flatMap((file) => this.familyOf(file) ?? [])
  }

  /** The name by which the drawing library knows a font that is there. */
  familyOf(uri: string): string | undefined {
    const state = this.files.get(fileOf(uri))
    return state?.type === 'Ready' ? state.family : undefined
  }

  /** How far a font reaches above and below its baseline, in parts of its size. */
  measuresOf([family = '']: readonly string[], measure: () => FontMeasures): FontMeasures {
    const known = this.measures.get(family) ?? measure()
    this.measures.set(family, known)
    return known
  }

  delete(): void {
    this.collection.delete()
    this.provider.delete()
  }

  private async load(address: string): Promise<void> {
    try {
      this.register(address, await this.read(address))
    } catch (error) {
      this.files.set(address, { type: 'Error', failure: asFailure(error) })
    }
    this.version++
    this.onSettled(address)
  }

  private register(uri: string, bytes: Uint8Array): void {
    const known = this.provider.countFamilies()
    // Short, since the library is told of it with every paragraph; an address may hold the whole file.
    const family = `${known}`
    this.provider.registerFont(bytes, family)
    // The library says nothing when it can't read a font.
    if (this.provider.countFamilies() === known) throw new Failure('A font could not be read: its file is none.')
    this.files.set(uri, { type: 'Ready', family })
  }
}

/** The address without what it sets of a variable font. */
export const fileOf = (uri: string): string => uri.replace(/#.*$/s, '')

/** The axes that an address sets for a variable font, as in `…#wght=600`. */
export function axesOf(uri: string): readonly FontAxis[] {
  const fragment = /#(.*)$/s.exec(uri)?.[1] ?? ''
  return [...fragment.matchAll(/[A-Za-z]{4}=-?[\d.]+/g)].map(([setting]) => ({
    axis: setting.slice(0, 4),
    value: Number(setting.slice(5)),
  }))
}
