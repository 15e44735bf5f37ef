/*
 * Guesses whether a message is German or English by counting common words of each language. The
 * larger count wins, and what stays undecided falls to the caller's `otherwise`.
 */
import type { Language } from '../DesignPlan'

/**
 * “am” after a digit and a space is left out, so that “8 am” doesn't count as German.
 */
const germanWords =
  /(?<![\p{L}\d])(?:eine?[nrms]?|für|über|und|mit|(?<!\d )am|im|der|die|das|den|dem|zu[mr]?|unsere?[nrms]?|meine?[nrms]?|mach\w?|erstelle|gestalte|bitte|ist|wir|ich|nicht|auch|noch|andere[nrs]?|neue[nrs]?|als|es|um|erst|jetzt|schon|kann|soll|jede[nrs]?|kostenlos|uhr|auf|bis|von|bei|oder|alles|wird|mehr|anders|dunkler|heller|größer|kleiner|schöner|weiter|hintergrund|schrift(?:art)?|farben?|bild(?:er)?|plakat|gutschein|einladung|\p{L}{0,20}karten?|(?:dunkel|hell)?(?:blau|rot|grün|gelb|schwarz|weiß|braun))(?![\p{L}\d])/giu

const englishWords =
  /(?<!\p{L})(?:the|an?|is|it|its|and|make|change|use|add|remove|to|with|without|for|of|on|our|my|this|that|please|i|we|you|now|more|darker|lighter|bigger|smaller|background|picture|photo)(?![\p{L}\d])/giu

const countOf = (message: string, words: RegExp): number => message.match(words)?.length ?? 0

/** What can't be told from the words is `otherwise` as it was. */
export function languageOf(message: string, otherwise: Language = 'en'): Language {
  const [german, english] = [countOf(message, germanWords), countOf(message, englishWords)]
  // An umlaut or ß only breaks a tie: “Jubiläum 50” has no listed word, 0 to 0, and is German by
  // its ä.
  const isGerman = german > english || (german === english && /[äöüß]/i.test(message))
  return isGerman ? 'de' : english > german ? 'en' : otherwise
}
