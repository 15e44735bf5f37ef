const words: readonly (readonly [number, string])[] = [
  [1, 'one|an?|another|eins|eine?'],
  [2, 'two|zwei'],
  [3, 'three|drei'],
  [4, 'four|vier'],
  [5, 'five|fünf'],
  [6, 'six|sechs'],
  [7, 'seven|sieben'],
  [8, 'eight|acht'],
  [9, 'nine|neun'],
  [10, 'ten|zehn'],
  [11, 'eleven|elf'],
  [12, 'twelve|zwölf'],
  [15, 'fifteen|fünfzehn'],
  [20, 'twenty|zwanzig'],
  [30, 'thirty|dreißig'],
  [60, 'sixty|sechzig'],
]

export const numberWords = words.map(([, said]) => said).join('|')

/** A number of something, in digits or in words, with at most one word between: "five Instagram posts". */
export const countOf = (things: string): RegExp =>
  new RegExp(`(?<![\\p{L}\\d.,:])(\\d{1,4}|${numberWords})[ -](?:\\p{L}{1,20}[ -])?(?:${things})(?!\\p{L})`, 'iu')

export function numberFrom(said: string): number {
  const known = words.find(([, names]) => names.split('|').some((name) => new RegExp(`^${name}$`, 'i').test(said)))
  return known?.[0] ?? Number(said)
}
