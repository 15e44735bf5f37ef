import { isFormat } from '../format/formatsTogether'
import { capitalised } from './phrases'
import { askedFor } from './subjectIn'

// What a brief gives to be read as it stands.

/** What stands in quotation marks is to be on the page as it is. */
const quotation = /[“"„«]([^”"“»]{1,300})[”"“»]/g
export const quotedIn = (message: string): readonly string[] =>
  [...message.matchAll(quotation)].flatMap(([, said = '']) => said.trim() || [])

/** As long as before, so that what is found in it has its place. */
export const withoutQuotes = (message: string): string => message.replace(quotation, (said) => '█'.repeat(said.length))

/** "We’re hiring!": what the person exclaims is to be read, too. */
export const shoutIn = (brief: string): string | undefined =>
  /(?:^|[.!?:\n] ?)(?!(?:please|thanks?|thank you|hi|hello|hey|help|bitte|danke|hallo)(?!\p{L}))(\p{Lu}[^.,:;!?\n“"„]{3,36})!/iu.exec(
    brief,
  )?.[1]

/** "Lost cat": stands above its name. */
export const lostIn = (brief: string): string | undefined =>
  /(?<!\p{L})(?:lost|missing) (?:(?:my|our|the) )?\p{L}+|\p{L}+ (?:vermisst|entlaufen|entflogen)(?!\p{L})/iu
    .exec(brief)?.[0]
    .replace(/ (?:my|our|the) /i, ' ')

/** "Timetable: …" */
export const headingIn = (brief: string): string | undefined => {
  const [, said] = /^([^:,.\n]{3,40}): /u.exec(brief) ?? []
  return said && !isFormat(said) && !askedFor.test(said) ? capitalised(said) : undefined
}

/** "Please use the stairs" */
export const requestIn = (brief: string, name = ''): string | undefined => {
  const [, said] = /[,.!:] ?((?:please|bitte) [^.,;!?\n]{4,60})/iu.exec(brief) ?? []
  return said && !capitalised(said).startsWith(name || '\n') ? capitalised(said) : undefined
}
