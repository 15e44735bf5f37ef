import { inTurn } from 'basics/lists'
import { ownValue } from 'basics/records'

/** A sound of speech, by what the throat and the mouth do for it. */
export interface Phone {
  /** Seconds at the usual speed. */
  readonly length: number
  /** How loud the voice is, and what the mouth lets resound, in hertz. */
  readonly voice?: number
  readonly formants?: readonly [number, number, number]
  /** How loud the air is, and around which pitch. */
  readonly air?: number
  readonly airPitch?: number
}

const vowel = (length: number, ...formants: [number, number, number]): Phone => ({ length, voice: 1, formants })
const hum = (...formants: [number, number, number]): Phone => ({ length: 0.065, voice: 0.45, formants })
const hiss = (airPitch: number, air: number, voice = 0): Phone => ({
  length: 0.085,
  air,
  airPitch,
  voice,
  formants: [280, 1500, 2500],
})
const silence = (length: number): Phone => ({ length })
const burst = (airPitch: number, voice = 0): readonly Phone[] => [
  { length: 0.045, voice: voice * 0.2, formants: [200, 1100, 2300] },
  { length: 0.016, air: 0.5, airPitch, voice, formants: [350, 1400, 2500] },
]

const ah = vowel(0.11, 730, 1090, 2440)
const eh = vowel(0.09, 530, 1840, 2480)
const ih = vowel(0.075, 390, 1990, 2550)
const ee = vowel(0.12, 280, 2250, 2950)
const oh = vowel(0.1, 570, 860, 2410)
const oo = vowel(0.11, 310, 880, 2250)
const uh = vowel(0.08, 640, 1190, 2390)
const schwa = vowel(0.055, 500, 1450, 2450)

/** English spelling, roughly: the longest beginning that stands here is said. */
const spellings: Readonly<Record<string, readonly Phone[]>> = {
  tion: [hiss(2700, 0.5), schwa, hum(260, 1600, 2600)],
  ight: [ah, ih, ...burst(4300)],
  augh: [oh, hiss(4600, 0.2)],
  ough: [oh, oo],
  sch: [hiss(2700, 0.5)],
  igh: [ah, ih],
  the: [hiss(5000, 0.12, 0.5), schwa],
  you: [hum(280, 2200, 2950), oo],
  ai: [eh, ih],
  au: [oh],
  aw: [oh],
  ay: [eh, ih],
  ch: [...burst(3000), hiss(2700, 0.4)],
  ck: burst(1900),
  ea: [ee],
  ee: [ee],
  ei: [eh, ih],
  er: [vowel(0.09, 490, 1350, 1700)],
  ew: [oo],
  ie: [ee],
  ng: [hum(260, 2000, 2700)],
  oa: [oh, oo],
  oi: [oh, ih],
  oo: [oo],
  ou: [ah, oo],
  ow: [ah, oo],
  oy: [oh, ih],
  ph: [hiss(4600, 0.2)],
  qu: [...burst(1900), hum(300, 700, 2200)],
  sh: [hiss(2700, 0.5)],
  th: [hiss(5000, 0.16)],
  wh: [hum(300, 700, 2200)],
  a: [vowel(0.1, 690, 1600, 2430)],
  b: burst(800, 0.5),
  c: burst(1900),
  d: burst(4000, 0.5),
  e: [eh],
  f: [hiss(4600, 0.22)],
  g: burst(1800, 0.5),
  h: [{ length: 0.05, air: 0.16, airPitch: 1500 }],
  i: [ih],
  j: [...burst(3000, 0.4), hiss(2600, 0.25, 0.4)],
  k: burst(1900),
  l: [hum(360, 1250, 2750)],
  m: [hum(250, 1050, 2200)],
  n: [hum(260, 1600, 2600)],
  o: [oh],
  p: burst(900),
  r: [hum(340, 1150, 1600)],
  s: [hiss(5600, 0.4)],
  t: burst(4300),
  u: [uh],
  v: [hiss(4300, 0.1, 0.5)],
  w: [hum(300, 700, 2200)],
  x: [...burst(1900), hiss(5600, 0.4)],
  y: [ih],
  z: [hiss(5400, 0.25, 0.5)],
  ä: [eh],
  ö: [vowel(0.1, 430, 1500, 2300)],
  ü: [vowel(0.1, 290, 1750, 2250)],
  ß: [hiss(5600, 0.4)],
}

const digits = ['zeero', 'wun', 'too', 'three', 'for', 'faiv', 'siks', 'seven', 'ayt', 'nain']
const pauses: Readonly<Record<string, number>> = {
  ' ': 0.035,
  ',': 0.16,
  ';': 0.2,
  ':': 0.2,
  '\n': 0.3,
  '.': 0.34,
  '!': 0.34,
  '?': 0.34,
}

/** How a text sounds, sound by sound. What can't be spelt so is a short hum, so that every script is heard. */
export function phonesOf(text: string): Phone[] {
  const said = text.toLowerCase().replace(/\d/g, (digit) => `${digits[Number(digit)]} `)
  const phones: Phone[] = []
  for (let at = 0; at < said.length; ) {
    const spelt = [4, 3, 2, 1]
      .map((length) => ({ length, phones: ownValue(spellings, said.slice(at, at + length)) }))
      .find(({ phones }) => phones)
    const next = said.charAt(at)
    // An "e" at the end of a word is mute.
    const isMute =
      next === 'e' &&
      /[^aeiou\W]/.test(said[at - 1] ?? ' ') &&
      /[a-z]{2}/.test(said.slice(at - 2, at)) &&
      !/\p{L}/u.test(said[at + 1] ?? ' ')
    if (spelt?.length === 1 && (isMute || next === said[at - 1])) at += 1
    else if (spelt?.phones) {
      phones.push(...spelt.phones)
      at += spelt.length
    } else {
      const pause = pauses[next]
      if (pause !== undefined) phones.push(silence(pause))
      else if (/\p{L}/u.test(next)) phones.push(hum(300, 1300, 2400), inTurn([ah, ee, oh, eh, oo], next.charCodeAt(0)))
      at += 1
    }
  }
  return phones
}
