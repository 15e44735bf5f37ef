/*
 * Turns the untyped payload of a palette asset into a colour for the engine, or throws. The colour
 * space picks the branch, numbers checks and copies the channels, and a spot colour is defined in
 * the editor before it is returned by its name.
 */
import { isRecord } from 'basics/records'
import type { Color, EditorAPI } from 'editor-kit/api'

type SpotColors = Pick<EditorAPI, 'setSpotColorRGB' | 'setSpotColorCMYK'>
type Payload = Readonly<Record<string, unknown>>

/**
 * Typed as never so that it can stand to the right of ?? without adding undefined to the result.
 */
const refuse = (kind: string): never => {
  throw new Error(
    `Error parsing ${kind} color, please make sure the correct color properties are provided in the asset payload`,
  )
}

/**
 * Copies out just the named channels and drops other keys. One channel that is missing, NaN,
 * infinite or a string makes the whole result undefined, while 0 passes.
 */
function numbers<Channel extends string>(
  payload: Payload,
  channels: readonly Channel[],
): Record<Channel, number> | undefined {
  const isComplete = channels.every((channel) => Number.isFinite(payload[channel]))
  return isComplete
    ? (Object.fromEntries(channels.map((channel) => [channel, payload[channel]])) as Record<Channel, number>)
    : undefined
}

const rgb = ['r', 'g', 'b'] as const
const cmyk = ['c', 'm', 'y', 'k'] as const

/** The colour that an asset of a palette stands for. Assets come from anywhere, so everything about them is checked. */
export function colorOfAsset(payload: unknown, editor: SpotColors): Color {
  // Whatever isn't a record becomes an empty one, which has no colorSpace and so ends in the
  // default branch.
  const color = isRecord(payload) ? payload : {}
  switch (color.colorSpace) {
    case 'sRGB':
      return { ...(numbers(color, rgb) ?? refuse('RGB')), a: 1 }
    case 'CMYK':
      return { ...(numbers(color, cmyk) ?? refuse('CMYK')), tint: 1 }
    case 'SpotColor': {
      const { name, externalReference, representation } = color
      if (typeof name !== 'string' || typeof externalReference !== 'string' || !isRecord(representation))
        return refuse('Spot')
      // The returned colour holds the name but not the look, so the look is defined first; an
      // unusable one throws here.
      defineSpotColor(name, representation, editor)
      return { name, tint: 1, externalReference }
    }
    default:
      throw new Error('Error parsing color, please make sure the correct color space is provided in the asset payload')
  }
}

/** The engine shows an ink by how it looks on a screen or in print. */
function defineSpotColor(name: string, representation: Payload, editor: SpotColors): void {
  // False for another colour space and undefined for incomplete channels. A complete record is
  // truthy even with all channels at 0, so black isn't refused.
  const screen = representation.colorSpace === 'sRGB' && numbers(representation, rgb)
  const print = representation.colorSpace === 'CMYK' && numbers(representation, cmyk)
  if (screen) editor.setSpotColorRGB(name, screen.r, screen.g, screen.b)
  else if (print) editor.setSpotColorCMYK(name, print.c, print.m, print.y, print.k)
  else refuse('Spot')
}
