/*
 * Checks how slider values are shown and read back, and how a drag behaves around a default value.
 * Each table row runs both conversions with one spec, and the drag test feeds the state returned
 * by one move into the next.
 */
import { expect, test } from 'vitest'
import { moveRange } from './rangeMachine'
import { SliderMath, type SliderSpec, sliderDisplayValue, sliderValueFromDisplay } from './sliderValues'

const spec = (
  min: number,
  max: number,
  step: number,
  percent = SliderMath.isPercentageSlider(min, max),
): SliderSpec => ({
  min,
  max,
  step,
  precision: 2,
  percent,
})

// Typing 55 on the first slider means 0.55, which is 5.5 steps of 0.1, rounds up to 6 and is
// stored as 0.6. A step of 0 skips the stepping, so 7.3 stays as typed.
test.each([
  // limits and step, value, shown, typed, stored
  [spec(0, 1, 0.1), 0.25, 25, 55, 0.6],
  [spec(-1, 1, 0.01), -0.5, -50, 12, 0.12],
  [spec(0, 1, 0.01, false), 0.256, 0.26, 0.123, 0.12],
  [spec(0, 100, 1), 40.4, 40, 140, 100],
  [spec(5, 10, 0), 7.25, 7, 7.3, 7.3],
])('on %o, %d shows as %d, and %d typed is %d', (on, value, shown, typed, stored) => {
  expect([sliderDisplayValue(value, on), sliderValueFromDisplay(typed, on)]).toEqual([shown, stored])
})

test('a drag sticks to the default value once it reaches it, until it leaves its surroundings', () => {
  let drag = { snapArmed: true, snapped: false, previous: undefined as number | undefined }
  const reached = [40, 47, 52, 53, 46, 56, 54].map((moved) => {
    const moves = moveRange(drag, moved, { to: 50, within: 5 })
    drag = moves.drag
    return moves.value
  })
  // 47 is within 5 of the default but has not reached it. 52 has passed 50, so 52, 53 and 46 are
  // held there; 56 leaves, and coming back to 54 does not catch again.
  expect(reached).toEqual([40, 47, 50, 50, 50, 56, 54])
})
