import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'
import { findVideoFill } from 'editor-kit/ui/clips'
import type { NumberPreset } from 'editor-kit/ui/design-system'

/** How often a medium plays in the time that it takes by itself. */
interface SpeedPreset extends NumberPreset {
  readonly value: number
}

const presets = (...labels: readonly string[]): readonly SpeedPreset[] =>
  labels.map((label) => ({ value: Number(label), label: `${label}×` }))

const speedPresetsAudio = presets('0.25', '0.5', '1.0', '1.5', '2.0', '3.0')
const speedPresetsVideo = [...speedPresetsAudio, ...presets('5.0', '10.0')]

/** Videos lose their sound above the fastest speed of a sound. */
export const fastestWithSound = 3

export const speedPresetsOf = (engine: Pick<TrelvoEngine, 'block'>, clip: BlockId): readonly SpeedPreset[] =>
  findVideoFill(engine, clip) === undefined ? speedPresetsAudio : speedPresetsVideo

/** With two decimals, of which whole speeds keep one: 1.0×, 1.50×. */
export const formatSpeed = (speed: number): string => `${speed.toFixed(2).replace(/\.00$/, '.0')}×`
