import { attachmentKindOf } from 'renderer/rules'
import { anyOf } from '../design/plan/brief/briefText'
import type { StoredAttachment } from '../store/records'

/** What came with a message, by what it is good for. */
export interface Attached {
  /** Files of the design to be shown on its pages. */
  readonly pictures: readonly string[]
  readonly logo?: string
  /** What the texts among them say. */
  readonly notes: string
}

const logoWords = anyOf('logos?|signet|emblem', 'iu')
const longestNotes = 4000

export function attachedTo(text: string, given: readonly StoredAttachment[], read: (file: string) => Buffer): Attached {
  const pictures = given.filter(({ file, ext }) => file && attachmentKindOf(ext) === 'image')
  const isLogo = ({ name, ext }: StoredAttachment) =>
    logoWords.test(name.replace(/[_\d]/g, ' ')) || (logoWords.test(text) && (ext === 'svg' || pictures.length === 1))
  const logo = pictures.find(isLogo)
  const notes = given.flatMap(({ file, ext }) =>
    file && /^\.?(?:txt|md)$/i.test(ext) ? [read(file).toString('utf8').slice(0, longestNotes)] : [],
  )
  return {
    pictures: pictures.flatMap(({ file }) => (file && file !== logo?.file ? [file] : [])),
    logo: logo?.file,
    notes: notes.join('\n').trim(),
  }
}
