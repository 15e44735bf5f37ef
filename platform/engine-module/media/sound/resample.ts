/**
 * Takes samples at another pace than they were made for. `place` is where the first one lies between those of `source`, `step`
 * how far apart they are; `source` begins one sample earlier and ends two later than they need.
 */
export function resample(source: Float32Array, place: number, step: number, target: Float32Array): void {
  for (let index = 0; index < target.length; index++) {
    const at = place + index * step
    const whole = Math.floor(at)
    const part = at - whole
    const [before, first, second, after] = [source[whole]!, source[whole + 1]!, source[whole + 2]!, source[whole + 3]!]
    if (part === 0) {
      target[index] = first
      continue
    }
    // A curve through the four nearest, which keeps high tones clearer than straight lines do.
    const bend = (3 * (first - second) + after - before) * part
    const slope = 2 * before - 5 * first + 4 * second - after
    target[index] = first + (part * (second - before + part * (slope + bend))) / 2
  }
}
