import type { LetterFile } from '../../module/files'

/** The folder of one typeface: files with some letters each, and the list of who has which. */
type Face =
  'inter' | `noto-sans-${'arabic' | 'bengali' | 'devanagari' | 'hebrew' | 'jp' | 'kr' | 'sc' | 'tamil' | 'thai'}`

interface Script {
  readonly letters: RegExp
  /** Those that one face lacks are taken from the next. */
  readonly facesFor: (text: string) => readonly Face[]
}

const scripts: readonly Script[] = [
  // Latin beyond the west of Europe, Greek and Cyrillic. Like Hebrew and Arabic, every engine has them at hand in one weight.
  { letters: /[\u0100-\u024f\u0370-\u052f\u1ea0-\u1fff]/gu, facesFor: () => ['inter'] },
  { letters: /[\u0590-\u05ff]/gu, facesFor: () => ['noto-sans-hebrew'] },
  { letters: /[\u0600-\u06ff\u0750-\u077f]/gu, facesFor: () => ['noto-sans-arabic'] },
  { letters: /[\u0900-\u097f]/gu, facesFor: () => ['noto-sans-devanagari'] },
  { letters: /[\u0980-\u09ff]/gu, facesFor: () => ['noto-sans-bengali'] },
  { letters: /[\u0b80-\u0bff]/gu, facesFor: () => ['noto-sans-tamil'] },
  { letters: /[\u0e00-\u0e7f]/gu, facesFor: () => ['noto-sans-thai'] },
  // The other faces of East Asia have bars in their place.
  { letters: /\p{Script=Hangul}/gu, facesFor: () => ['noto-sans-kr'] },
  {
    // With the signs and wide forms that go along with them.
    letters:
      /(?!\p{Script=Hangul})[\u2e80-\u9fff\uf900-\ufaff\ufe30-\ufe4f\uff00-\uffef\u{1f200}-\u{1f2ff}\u{20000}-\u{3ffff}]/gu,
    facesFor: eastAsianFaces,
  },
]

const kana = /[\p{Script=Hiragana}\p{Script=Katakana}]/u
const hangul = /\p{Script=Hangul}/u

/** The same character is written a little differently in Japan, Korea and China. */
function eastAsianFaces(text: string): readonly Face[] {
  if (kana.test(text)) return ['noto-sans-jp', 'noto-sans-sc', 'noto-sans-kr']
  if (hangul.test(text)) return ['noto-sans-kr', 'noto-sans-jp', 'noto-sans-sc']
  return ['noto-sans-sc', 'noto-sans-jp', 'noto-sans-kr']
}

/** The files of a face by the letters, as code points, that they have. */
type FileMap = ReadonlyMap<number, LetterFile>

/**
 * Letters that most typefaces lack. Chinese alone has thousands, so the faces come in small files, of which only those are read
 * that a text needs.
 */
export class LetterFonts {
  /** Told when more files are known. */
  onKnown: () => void = () => {}
  private readonly maps = new Map<Face, FileMap>()
  private readonly reading = new Map<Face, Promise<void>>()
  private readonly files = new Set<string>()

  constructor(private readonly read: (file: LetterFile) => Promise<Uint8Array>) {}

  /** Whether an address is one of these files. Only those that a list has named are. */
  has(address: string): address is LetterFile {
    return this.files.has(address)
  }

  isNeededFor(text: string): boolean {
    return scripts.some(({ letters }) => text.search(letters) >= 0)
  }

  /** The files with the letters of a text, as far as they are known; `onKnown` tells when to ask again. */
  filesFor(text: string): readonly LetterFile[] {
    const { files, unread } = this.find(text)
    for (const face of unread) void this.readMap(face)
    return files
  }

  /** Ends when all files for a text are known. */
  async prepare(text: string): Promise<void> {
    for (let { unread } = this.find(text); unread.length > 0; { unread } = this.find(text))
      await Promise.all(unread.map((face) => this.readMap(face)))
  }

  /** Also the faces whose lists have to be read to find the others. */
  private find(text: string): { readonly files: readonly LetterFile[]; readonly unread: readonly Face[] } {
    const files = new Set<LetterFile>()
    const unread: Face[] = []
    for (const { letters, facesFor } of scripts) {
      // biome-ignore lint/style/noNonNullAssertion: each match is a letter
      let missing = [...new Set(text.match(letters))].map((letter) => letter.codePointAt(0)!)
      for (const face of missing.length > 0 ? facesFor(text) : []) {
        const map = this.maps.get(face)
        if (!map) unread.push(face)
        if (!map || missing.length === 0) break
        missing = missing.filter((letter) => {
          const file = map.get(letter)
          if (file) files.add(file)
          return !file
        })
      }
    }
    return { files: [...files], unread }
  }

  private readMap(face: Face): Promise<void> {
    const reading = this.reading.get(face) ?? this.readMapOnce(face)
    this.reading.set(face, reading)
    return reading
  }

  private async readMapOnce(face: Face): Promise<void> {
    try {
      const list = await this.read(`letters/${face}/unicode.json`)
      this.maps.set(face, this.mapFrom(face, JSON.parse(new TextDecoder().decode(list))))
    } catch {
      // The text shows signs for missing letters, and is as good as ever otherwise.
      this.maps.set(face, new Map())
    }
    this.onKnown()
  }

  /** `ranges`: the letters of each file, as style sheets write them. */
  private mapFrom(face: Face, ranges: Readonly<Record<string, string>>): FileMap {
    const map = new Map<number, LetterFile>()
    for (const [name, list] of Object.entries(ranges)) {
      const file: LetterFile = `letters/${face}/files/${face}-${name.replace(/[[\]]/g, '')}-wght-normal.woff2`
      this.files.add(file)
      for (const [, from = '', to = from] of list.matchAll(/U\+([\da-f]+)(?:-([\da-f]+))?/gi))
        for (let letter = Number.parseInt(from, 16); letter <= Number.parseInt(to, 16); letter++) map.set(letter, file)
    }
    return map
  }
}
