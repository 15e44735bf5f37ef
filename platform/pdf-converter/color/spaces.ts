import { type PDFDict, PDFName, type PDFObject } from 'pdf-lib'
import { dictIn, entry, listOf, nameOf, numberIn } from '../file/objects'

/**
 * Our engine knows no press. Where it is asked for inks, it writes the colours of the screen in the four common ones by a plain
 * formula, and says so with this name: on pictures and gradients as an entry, for all other colours as that of their space.
 */
export const screenMark = 'TRV_ScreenColors'

/** What a colour space counts in. `other` is what no press takes as it is. */
export type SpaceKind = 'gray' | 'rgb' | 'cmyk' | 'spot' | 'pattern' | 'other'

export interface Space {
  readonly kind: SpaceKind
  /** Says itself how its colours look, by a profile or by numbers, and is no matter of the device's. */
  readonly isManaged?: boolean
  /** The engine's plain mixture of a colour on the screen. */
  readonly isMarked?: boolean
  /** Of a list of colours. */
  readonly isIndexed?: boolean
  /** What stands in for the inks where they are missing. */
  readonly alternate?: Space
}

const plainSpaces: Readonly<Record<string, Space>> = {
  DeviceGray: { kind: 'gray' },
  G: { kind: 'gray' },
  DeviceRGB: { kind: 'rgb' },
  RGB: { kind: 'rgb' },
  DeviceCMYK: { kind: 'cmyk' },
  CMYK: { kind: 'cmyk' },
  Pattern: { kind: 'pattern' },
}

const kindOfChannels: Readonly<Record<number, SpaceKind>> = { 1: 'gray', 3: 'rgb', 4: 'cmyk' }

/** `resources` hold the spaces that go by a name of their own. */
export function spaceOf(value: PDFObject | undefined, resources?: PDFDict): Space {
  if (value instanceof PDFName) {
    const name = value.decodeText()
    if (name === screenMark) return { kind: 'cmyk', isMarked: true }
    const named = resources && dictIn(resources, 'ColorSpace')
    const own = named && entry(named, name)
    return own ? spaceOf(own) : (plainSpaces[name] ?? { kind: 'other' })
  }
  const [family, first, second] = listOf(value)
  switch (nameOf(family)) {
    case 'ICCBased': {
      const dict = first && 'dict' in first ? (first.dict as PDFDict) : undefined
      return { kind: kindOfChannels[(dict && numberIn(dict, 'N')) ?? 0] ?? 'other', isManaged: true }
    }
    case 'CalGray':
      return { kind: 'gray', isManaged: true }
    case 'CalRGB':
      return { kind: 'rgb', isManaged: true }
    case 'Indexed':
    case 'I':
      return { ...spaceOf(first, resources), isIndexed: true }
    case 'Separation':
    case 'DeviceN':
      return { kind: 'spot', alternate: spaceOf(second, resources) }
    case 'Pattern':
      return { kind: 'pattern', ...(first && { alternate: spaceOf(first, resources) }) }
    default:
      return family instanceof PDFName ? (plainSpaces[family.decodeText()] ?? { kind: 'other' }) : { kind: 'other' }
  }
}

export const spaceOfShading = (shading: PDFDict, resources?: PDFDict): Space =>
  spaceOf(shading.has(PDFName.of(screenMark)) ? PDFName.of(screenMark) : entry(shading, 'ColorSpace'), resources)
