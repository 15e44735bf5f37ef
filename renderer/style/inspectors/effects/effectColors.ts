import type { StyleDocument, StyleEffect } from 'renderer/bridge'
import { swatchIdOfHex } from '../../document'
import { defaultColorPair } from '../../edits'

/** Which of an effect's colours is being chosen. */
export type EffectPick = 'color' | 'from' | 'to' | 'lead' | 'rest'

export const effectPickTitles: Readonly<Record<EffectPick, string>> = {
  color: 'Color',
  from: 'From',
  to: 'To',
  lead: 'Opening',
  rest: 'Continuation',
}

/** The swatches that a gradient of two colours goes between: its own where the style has them, else two to begin with. */
export function twoColorIds(
  document: StyleDocument,
  { stops }: StyleEffect,
  scheme: string,
): readonly [from: string, to: string] | undefined {
  const [from, to] =
    stops && stops.length >= 2 ? [stops[0], stops.at(-1)].map((hex) => swatchIdOfHex(document, hex)) : []
  if (from && to) return [from, to]
  const pair = defaultColorPair(document, scheme)
  return pair && [pair[0].id, pair[1].id]
}

/** The two colours of a two-tone effect in a scheme. */
export const tonesIn = ({ tones }: StyleEffect, scheme: string) => tones?.[scheme] ?? Object.values(tones ?? {})[0]
