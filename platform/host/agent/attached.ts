import { lookAt } from 'editor-kit/incoming'
import { attachmentKindOf } from 'renderer/rules'
import { anyOf, longBriefText } from '../design/plan/brief/briefText'
import { readLedger } from '../design/plan/brief/ledger'
import type { StoredAttachment } from '../store/records'
import { isAboutTones } from './requests/tones'

/** What came with a message, by what it is good for. */
export type Attached = ReturnType<typeof attachedTo>

const logoWords = anyOf('logos?|signet|emblem', 'iu')
const longestNotes = 4000

export function attachedTo(text: string, given: readonly StoredAttachment[], read: (file: string) => Buffer) {
  const files = given.flatMap(({ file, ...each }) => (file ? [{ ...each, file }] : []))
  const images = files
    .filter(({ ext }) => attachmentKindOf(ext) === 'image')
    .map((image) => {
      const { type, size, problem } = lookAt(read(image.file))
      return { ...image, size, isDamaged: problem !== undefined || !type.startsWith('image/') }
    })
  const pictures = images.filter(({ isDamaged }) => !isDamaged)
  const logo = pictures.find(
    ({ name, ext }) =>
      logoWords.test(name.replace(/[_\d]/g, ' ')) || (logoWords.test(text) && (ext === 'svg' || pictures.length === 1)),
  )
  const [only, ...others] = pictures
  const isMeant = only && others.length === 0 && isAboutPicture(text)
  const edited = pictures.find(({ intent }) => intent === 'edit') ?? (isMeant ? only : undefined)
  const notes = files.filter(({ ext }) => /^\.?(?:txt|md)$/i.test(ext))
  return {
    /** Files of the design to be shown on its pages. */
    pictures: pictures.flatMap(({ file }) => (file === logo?.file ? [] : file)),
    logo: logo?.file,
    /** What its texts are to be set in. */
    fonts: files.flatMap(({ file, name, ext }) => (attachmentKindOf(ext) === 'font' ? { file, name } : [])),
    /** A picture that is to be edited itself, rather than used. */
    photo: edited?.size && { file: edited.file, name: edited.name, size: edited.size },
    /** What the texts among them say. */
    notes: notes
      .map(({ file }) => read(file).toString('utf8').slice(0, longestNotes))
      .join('\n')
      .trim(),
    /** The names of pictures that nobody could see. */
    damaged: images.flatMap(({ isDamaged, name }) => (isDamaged ? name : [])),
  }
}

/** Whether a message says nothing of a design: "Make it warmer", "Crop this photo". */
function isAboutPicture(text: string): boolean {
  if (isAboutTones(text)) return true
  const ledger = readLedger(longBriefText(text))
  return ledger.length > 0 && ledger.every(({ fate }) => fate === 'wished')
}
