/** The eleven editor setups that a design can be edited in. */
export const setupIds = [
  'vertical-stack',
  'filmstrip',
  'slide-deck',
  'store-listing',
  'horizontal-stack',
  'two-sides',
  'video-timeline',
  'product-mockup',
  'multi-resolution',
  'video-scenes',
  'photo-editor',
] as const

export type SetupId = (typeof setupIds)[number]

/** The short names of the setups, which replays and error texts use. */
export const setupLetterCodes: Readonly<Record<string, SetupId>> = {
  V: 'vertical-stack',
  F: 'filmstrip',
  K: 'slide-deck',
  A: 'store-listing',
  H: 'horizontal-stack',
  B: 'two-sides',
  T: 'video-timeline',
  M: 'product-mockup',
  R: 'multi-resolution',
  S: 'video-scenes',
  P: 'photo-editor',
}

export function isSetupId(value: unknown): value is SetupId {
  return (setupIds as readonly unknown[]).includes(value)
}

/** The setup that an id or a letter code names. */
export function setupIdOf(value: string): SetupId | undefined {
  if (isSetupId(value)) return value
  return Object.hasOwn(setupLetterCodes, value) ? setupLetterCodes[value] : undefined
}
