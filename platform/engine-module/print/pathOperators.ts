import type { CanvasKit, Path } from 'canvaskit-wasm'

export const numbers = (...values: readonly number[]): string =>
  values.map((value) => `${Number(value.toFixed(4))}`).join(' ')

/** A path as PDF writes it, which knows lines and cubic curves alone. */
export function pathOperators(kit: CanvasKit, path: Path): string {
  const lengths = new Map([
    [kit.MOVE_VERB, 2],
    [kit.LINE_VERB, 2],
    [kit.QUAD_VERB, 4],
    [kit.CONIC_VERB, 5],
    [kit.CUBIC_VERB, 6],
  ])
  const commands = path.toCmds()
  const operators: string[] = []
  let end = [0, 0]
  for (let start = 0; start < commands.length; ) {
    const verb = commands[start]!
    const length = lengths.get(verb) ?? 0
    const points = [...commands.subarray(start + 1, start + 1 + length)]
    start += 1 + length
    if (verb === kit.MOVE_VERB) operators.push(`${numbers(...points)} m`)
    else if (verb === kit.LINE_VERB) operators.push(`${numbers(...points)} l`)
    else if (verb === kit.CUBIC_VERB) operators.push(`${numbers(...points)} c`)
    else if (verb === kit.CLOSE_VERB) operators.push('h')
    else operators.push(`${numbers(...asCubic(end, points))} c`)
    if (length > 0) end = verb === kit.CONIC_VERB ? points.slice(2, 4) : points.slice(-2)
  }
  return operators.join('\n')
}

/** A curve with one control point, which may have a weight, as one with two: both lie on the way to the former one. */
function asCubic(
  [x = 0, y = 0]: readonly number[],
  [controlX = 0, controlY = 0, endX = 0, endY = 0, weight = 1]: readonly number[],
) {
  const part = (4 * weight) / (3 * (1 + weight))
  const towards = (from: number, to: number) => from + (to - from) * part
  return [towards(x, controlX), towards(y, controlY), towards(endX, controlX), towards(endY, controlY), endX, endY]
}
