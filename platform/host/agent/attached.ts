import { lookAt } from 'editor-kit/incoming'
import { attachmentKindOf } from 'renderer/rules'
import { anyOf, longBriefText } from '../design/plan/brief/briefText'
import { readLedger } from '../design/plan/brief/ledger'
import type { StoredAttachment } from '../store/records'
import { isAboutTones } from './requests/looks'

/** What came with a message, by what it is good for. */
export type Attached = ReturnType<typeof attachedTo>

const logoWords = anyOf('logos?|signet|emblem', 'iu')
const longestNotes = 4000

/** Of two sounds, what is said in one. */
const voiceWords = anyOf(
  'voices?|voiceovers?|speech|spoken|speaker|narrat\\p{L}*|memos?|interviews?|stimmen?|sprach\\p{L}*|sprecher(?:in)?|aufnahmen?',
  'iu',
)

export function attachedTo(text: string, given: readonly StoredAttachment[], read: (file: string) => Buffer) {
  const files = given.flatMap(({ file, ...each }) => (file ? [{ ...each, file }] : []))
  const images = files
    .filter(({ ext }) => attachmentKindOf(ext) === 'image')
    .map((image) => {
      const { type, size, problem } = lookAt(read(image.file))
      return { ...image, size, isDamaged: image.isDamaged || problem !== undefined || !type.startsWith('image/') }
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
  const sounds = files.flatMap(({ file, medium, name }) => (medium && !medium.ratio ? [{ file, medium, name }] : []))
  const isVoice = ({ name }: { readonly name: string }) => voiceWords.test(name.replace(/[_\d.-]/g, ' '))
  const speech = sounds.find(isVoice) ?? (voiceWords.test(text) && sounds.length === 1 ? sounds[0] : undefined)
  const music = sounds.find((sound) => sound !== speech && !isVoice(sound))
  return {
    /** Files of the design to be shown on its pages, also those that stand for films and the pages of PDFs. */
    pictures: given.flatMap(({ id, pictures: others = [] }) => {
      const picture = pictures.find((each) => each.id === id)
      return picture && picture.file !== logo?.file ? picture.file : others
    }),
    /** The films among them, by those pictures. */
    clips: Object.fromEntries(
      files.flatMap(({ file, medium, pictures: [still] = [] }) =>
        medium?.ratio && still
          ? [
              [
                still,
                { file, ratio: medium.ratio, seconds: medium.seconds, isOwn: true as const, hasSound: medium.hasSound },
              ],
            ]
          : [],
      ),
    ),
    /** What is to be heard in a film. */
    sounds: { ...(speech && { speech }), ...(music && { music }) },
    /** The names of files that are of no use here. */
    unread: [
      ...sounds.filter((sound) => sound !== speech && sound !== music),
      ...files.filter(({ ext, medium, pictures }) => !medium && !pictures && !isKnown(ext)),
    ].map(({ name }) => name),
    /** The names of films whose sound nobody can play. */
    mute: files.flatMap(({ medium, name }) => (medium?.isMute ? [name] : [])),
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
    /** The names of pictures and PDFs that nobody could see. */
    damaged: [
      ...images.filter(({ isDamaged }) => isDamaged),
      ...files.filter(({ medium, pictures }) => !medium && pictures?.length === 0),
    ].map(({ name }) => name),
  }
}

/** What of it is for the pages of a design. */
export type Brought = Pick<Attached, 'pictures' | 'logo' | 'fonts' | 'clips' | 'sounds'>

export const broughtWith = ({ pictures, logo, fonts, clips, sounds }: Brought): Brought => ({
  pictures,
  logo,
  fonts,
  clips,
  sounds,
})

export const hasBrought = ({ pictures = [], logo, fonts = [], sounds = {} }: Partial<Brought>): boolean =>
  pictures.length > 0 || logo !== undefined || fonts.length > 0 || Object.keys(sounds).length > 0

const isKnown = (ext: string) => /^\.?(?:txt|md|zelvan|brsl)$/i.test(ext) || /image|font/.test(attachmentKindOf(ext))

/** Whether a message says nothing of a design: "Make it warmer", "Crop this photo". */
function isAboutPicture(text: string): boolean {
  if (isAboutTones(text)) return true
  const ledger = readLedger(longBriefText(text))
  return ledger.length > 0 && ledger.every(({ fate }) => fate === 'wished')
}
