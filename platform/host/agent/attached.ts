import { attachmentKindOf } from 'renderer/rules'
import { anyOf } from '../design/plan/brief/briefText'
import { type PictureSize, pictureSize } from '../server/files/pictureSize'
import type { StoredAttachment } from '../store/records'
import { isAboutTones } from './requests/tones'

/** What came with a message, by what it is good for. */
export interface Attached {
  /** Files of the design to be shown on its pages. */
  readonly pictures: readonly string[]
  readonly logo?: string
  /** A picture that is to be edited itself, rather than used. */
  readonly photo?: { readonly file: string; readonly name: string; readonly size: PictureSize }
  /** What the texts among them say. */
  readonly notes: string
}

const logoWords = anyOf('logos?|signet|emblem', 'iu')
const longestNotes = 4000

export function attachedTo(text: string, given: readonly StoredAttachment[], read: (file: string) => Buffer): Attached {
  const files = given.flatMap(({ file, ...each }) => (file ? [{ ...each, file }] : []))
  const pictures = files.filter(({ ext }) => attachmentKindOf(ext) === 'image')
  const logo = pictures.find(
    ({ name, ext }) =>
      logoWords.test(name.replace(/[_\d]/g, ' ')) || (logoWords.test(text) && (ext === 'svg' || pictures.length === 1)),
  )
  const [only, ...others] = pictures
  const isToned = others.length === 0 && isAboutTones(text)
  const edited = pictures.find(({ intent }) => intent === 'edit') ?? (isToned ? only : undefined)
  const size = edited && pictureSize(read(edited.file))
  const notes = files.filter(({ ext }) => /^\.?(?:txt|md)$/i.test(ext))
  return {
    pictures: pictures.flatMap(({ file }) => (file === logo?.file ? [] : file)),
    logo: logo?.file,
    photo: edited && size && { file: edited.file, name: edited.name, size },
    notes: notes
      .map(({ file }) => read(file).toString('utf8').slice(0, longestNotes))
      .join('\n')
      .trim(),
  }
}
