import type { Coat } from 'platform/gateway'
import { hueName } from './colorName'
import { colorsIn } from './colorsIn'

/** What cats and dogs have of colours, by what people call these. */
const furs: Readonly<Record<string, string>> = {
  black: '#2b2930',
  white: '#f7f3ea',
  grey: '#8b9097',
  orange: '#dd8035',
  red: '#dd8035',
  brown: '#80533a',
}
const [pale, usualTabby] = ['#dcb57c', '#a08a6c']
const stripes = /tabby|striped|brindled?|getigert|gestreift|gestromt/i
/** What has a colour of its own: eyes, collars, and the pub where a cat was seen. */
const others = /[\p{L}-]+ (?:eyes?|collar|harness|lead|lion|augen|halsband|geschirr|leine)(?!\p{L})/giu

/** The colours that texts give to a cat or a dog: "ginger tom", "black with white paws", "grau getigert". */
export function coatIn(text: string): Coat | undefined {
  const said = text.replace(others, ' ')
  const [named, striped] = [colorsIn(said), said.search(stripes)]
  // A tabby "with white paws" is as brown as most are.
  const isPlainTabby = striped >= 0 && (named[0]?.from ?? said.length) > striped
  const [first, second] = [...(isPlainTabby ? [usualTabby] : []), ...named.map(({ hex }) => furs[hueName(hex)] ?? pale)]
  return first ? { color: first, ...(second && { second }), isStriped: striped >= 0 } : undefined
}
