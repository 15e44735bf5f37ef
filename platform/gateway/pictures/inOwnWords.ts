/*
 * Rewrites German words and roundabout English sayings into one small English vocabulary, so that
 * code reading a wish can look for fewer words. The patterns are built once when the module loads
 * and are then applied in order, each to the result of the one before.
 */
import { sights } from './sights'

/** What else people say, and say in German, for words around things and places. The longer saying stands first. */
const sayings: Readonly<Record<string, string>> = {
  flatter: 'less contrast|lower contrast|weniger kontrast',
  contrast: 'kontrast\\p{L}*',
  muted: 'less (?:colou?rful|saturated|vivid|vibrant)|weniger (?:bunt|farbig)|(?:de|un)saturated?|blasser',
  brighter:
    '(?:less|not so|nicht so|weniger) (?:dark|dunkel)|(?:more|add some|add) (?:light|brightness)|mehr licht|heller',
  darker: '(?:less|not so|nicht so|weniger) (?:bright|hell)|less (?:light|brightness)|weniger licht|dunkler',
  warmer: '(?:more |add )?warmth|(?:less|not so|nicht so|weniger) (?:cold|cool|kalt|kühl)|wärmer',
  cooler: '(?:less|not so|nicht so|weniger) warm|kühler|kälter',
  colorful:
    'colou?rs pop|pop(?! art)|more (?:colou?rs?|saturation)|mehr farben?|(?:more )?intense|bunter?|farbiger|farbenfroher|kräftiger',
  sharper: 'schärfer|less blurr(?:y|ed)|weniger unscharf',
  blurred: 'unscharf|unschärfer|verschwommen',
  'black and white': 'schwarz-?\\s?(?:und |/ ?)?wei(?:ß|ss)|b&w|b/w',
  watercolor: 'aquarell',
  oil: 'ölgemälde|ölbild|ölfarben',
  charcoal: 'kohlezeichnung',
  drawing: '(?:bleistift)?zeichnung|skizze|gezeichnet',
  background: 'hintergrund(?:s|es)?',
  remove: 'entferne?n?|lösche?n?|weg|ohne|kein\\p{L}*|nicht',
  swap: 'tausche?n?|ersetze?n?|wechs(?:le|eln)',
  add: 'füge|ergänze?n?',
  combine: 'kombinieren?|verbinden?',
  'next to': 'neben',
  together: 'zusammen|nebeneinander',
  left: 'links',
  right: 'rechts',
  to: 'gegen|durch|zum?|zur',
  at: 'am|bei',
  on: 'auf',
  with: 'mit',
  in: 'im',
  over: 'über',
  like: 'wie',
  as: 'als',
  and: 'und',
  but: 'aber',
  a: 'eine[mnrs]?|ein',
  more: 'mehr|etwas',
  sunset: 'golden hour|sonnenuntergang|abendrot',
  sunrise: 'sonnenaufgang|morgenrot',
  night: 'nachts?',
  autumn: 'herbst',
  summer: 'sommer',
  snow: 'schnee',
  white: 'wei(?:ß|ss)(?:e[mnrs]?)?',
  black: 'schwarz(?:e[mnrs]?)?',
  red: 'rot(?:e[mnrs]?)?',
  green: 'grün(?:e[mnrs]?)?',
  blue: 'blau(?:e[mnrs]?)?',
  yellow: 'gelb(?:e[mnrs]?)?',
  brown: 'braun(?:e[mnrs]?)?',
  grey: 'grau(?:e[mnrs]?)?',
  pink: 'rosa',
  purple: 'lila',
}

/**
 * Sights without a German name yield an empty array, which flatMap drops.
 */
const inGerman = Object.entries(sights).flatMap(([name, { inGerman }]) => (inGerman ? [[name, inGerman] as const] : []))

/**
 * \b knows only ASCII letters, so the lookarounds test for any letter instead: "rot" is replaced
 * on its own but not within "Brot". The group keeps all alternatives between them.
 */
const known = [...Object.entries(sayings), ...inGerman].map(
  ([own, said]) => [new RegExp(`(?<!\\p{L})(?:${said})(?!\\p{L})`, 'giu'), own] as const,
)

/**
 * Order decides the result: "nicht so dunkel" becomes "brighter" only because that entry comes
 * before the one that turns "nicht" into "remove".
 */
export const inOwnWords = (text: string): string => known.reduce((words, [said, own]) => words.replace(said, own), text)
