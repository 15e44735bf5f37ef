import { isSlipOf } from '../../design/plan/isSlipOf'

/** The words by which wishes are told, and that are worth finding under a slip of the fingers. */
const known =
  'bigger smaller larger darker lighter brighter headline title subtitle picture photo image background colour colours color colors change remove delete replace another different slide page poster flyer letters font green yellow orange purple white black brown translate größer kleiner dunkler heller überschrift hintergrund farbe farben schrift seite folie ändere entferne andere anderes grün gelb schwarz braun übersetze'.split(
    ' ',
  )

/** Words that only look like slips. */
const right = /^(?:back|lack|brow|tile|side|slid|site|letter|whit)$/

/** A message as it was probably meant. What stands in quotation marks is as it should be. */
export const wellSpelled = (message: string): string =>
  message.replace(/[“"„«][^”"“»]{0,300}[”"“»]|\p{L}{4,}/gu, (typed) => {
    const word = typed.toLowerCase()
    const isRight = known.includes(word) || known.includes(word.replace(/s$/, '')) || right.test(word)
    return isRight ? typed : (known.find((each) => isSlipOf(each, word)) ?? typed)
  })
