import type { LetterFile } from '../../module/files'

/** What the fonts of other scripts lack, with the signs and wide forms that go along with it. */
const eastAsian =
  /[\u1100-\u11ff\u2e80-\u9fff\ua960-\ua97f\uac00-\ud7ff\uf900-\ufaff\ufe30-\ufe4f\uff00-\uffef\u{1f200}-\u{1f2ff}\u{20000}-\u{3ffff}]/gu
const kana = /[\p{Script=Hiragana}\p{Script=Katakana}]/u
const hangul = /\p{Script=Hangul}/u

type Face = 'jp' | 'kr' | 'sc'

/** The same character is written a little differently in each language. Those that a face lacks are taken from the next. */
function facesFor(text: string): readonly Face[] {
  if (kana.test(text)) return ['jp', 'sc', 'kr']
  return hangul.test(text) ? ['kr', 'jp', 'sc'] : ['sc', 'jp', 'kr']
}

/** The files of a face by the letters, as code points, that they have. */
type FileMap = ReadonlyMap<number, LetterFile>

/** The files that a text needs, and the face whose list has to be read to find the others. */
interface Search {
  readonly files: readonly LetterFile[]
  readonly unread?: Face
}

/**
 * The letters of Chinese, Japanese and Korean. There are thousands, so each face comes in a hundred small files, of which only
 * those are read that a text needs.
 */
export class EastAsianFonts {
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
    return text.search(eastAsian) >= 0
  }

  /** The files with the letters of a text, as far as they are known; `onKnown` tells when to ask again. */
  filesFor(text: string): readonly LetterFile[] {
    const { files, unread } = this.find(text)
    if (unread) void this.readMap(unread)
    return files
  }

  /** Ends when all files for a text are known. */
  async prepare(text: string): Promise<void> {
    for (let { unread } = this.find(text); unread; { unread } = this.find(text)) await this.readMap(unread)
  }

  private find(text: string): Search {
    const files = new Set<LetterFile>()
    let letters = [...new Set(text.match(eastAsian))].map((letter) => letter.codePointAt(0)!)
    for (const face of letters.length > 0 ? facesFor(text) : []) {
      const map = this.maps.get(face)
      if (!map) return { files: [...files], unread: face }
      for (const letter of letters) if (map.has(letter)) files.add(map.get(letter)!)
      letters = letters.filter((letter) => !map.has(letter))
      if (letters.length === 0) break
    }
    return { files: [...files] }
  }

  private readMap(face: Face): Promise<void> {
    const reading = this.reading.get(face) ?? this.readMapOnce(face)
    this.reading.set(face, reading)
    return reading
  }

  private async readMapOnce(face: Face): Promise<void> {
    try {
      const list = await this.read(`letters/noto-sans-${face}/unicode.json`)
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
      const part = name.replace(/[[\]]/g, '')
      const file: LetterFile = `letters/noto-sans-${face}/files/noto-sans-${face}-${part}-wght-normal.woff2`
      this.files.add(file)
      for (const [, from = '', to = from] of list.matchAll(/U\+([\da-f]+)(?:-([\da-f]+))?/gi))
        for (let letter = Number.parseInt(from, 16); letter <= Number.parseInt(to, 16); letter++) map.set(letter, file)
    }
    return map
  }
}
