import { looseUntil, type RingHandOff } from '../strokes/IntroMotion'
import type { IntroTuning } from '../strokes/introTuning'
import recorded from './ringLanes.json'

/** A moment of a ring that has turned for a while, and the pace at which it did. */
interface RingState extends Omit<RingHandOff, 'flow0' | 'spin0'> {
  readonly flowNow: number
  readonly spinNow: number
  readonly driftNow: number
  readonly values: Pick<IntroTuning, 'TURN' | 'DRIFT' | 'LETGO' | 'SPIRALPACE' | 'DISSOLVE'>
}

/** The one ring, chosen among many runs, that every drawing turns into. `recordRing.ts` made its lanes. */
export const welcomeRingState: RingState = {
  wind: [0.9670091588379655, -0.2547416077587061],
  turn: 1,
  seed: 47.81925146872186,
  flowNow: 40.736707503401824,
  spinNow: 8.688957635362577,
  driftNow: 69.20171000000121,
  values: { TURN: 0.05, DRIFT: 1.15, LETGO: 1.1, SPIRALPACE: 1, DISSOLVE: 2.8 },
  ...recorded,
}

/** Turns the clocks back to the start of the dissolve, so that one started with them runs in step with the recorded ring. */
export function ringHandOff(state: RingState = welcomeRingState): RingHandOff {
  const { wind, turn, seed, lanes, phases, values } = state
  const seconds = state.driftNow / values.DRIFT
  // A dissolve adds to both clocks by how fast its lines are on their way: the integral of sin πs over its two paces.
  const looseTurn = (1 + Math.cos(looseUntil * Math.PI)) / Math.PI
  const spiralTurn = (1 - Math.cos(looseUntil * Math.PI)) / Math.PI
  const rush = values.DISSOLVE * (looseTurn / values.LETGO + spiralTurn / values.SPIRALPACE)
  return {
    wind,
    turn,
    seed,
    lanes,
    phases,
    spin0: state.spinNow - values.TURN * seconds - 0.9 * rush,
    flow0: state.flowNow - 0.5 * seconds - 1.4 * rush,
  }
}
