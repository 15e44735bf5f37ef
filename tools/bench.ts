import { readdir } from 'node:fs/promises'
import { join, parse } from 'node:path'
import { pathToFileURL } from 'node:url'
import { requireChromium } from './chromium'
import { Refusal } from './refusal'
import { projectRoot } from './typescript/areas.mjs'

/** A figure as a ratio to a floor that was measured in the same run, since machines differ. */
export interface Figure {
  readonly name: string
  readonly ratio: number
  /** What the figure should not exceed. */
  readonly limit: number
}

/** Runs the benchmarks one after the other; names choose some of them. */
export async function run(names: string[]): Promise<void> {
  process.env.BRISEL_CHROMIUM = requireChromium()
  const folder = join(projectRoot, 'benchmarks')
  const files = (await readdir(folder)).filter((file) => file.endsWith('.ts')).sort()
  const chosen = files.filter((file) => names.length === 0 || names.some((name) => file.includes(name)))
  if (chosen.length === 0)
    throw new Refusal(`No benchmark is called so. There are ${files.map((file) => parse(file).name).join(', ')}.`)
  for (const file of chosen) {
    const start = performance.now()
    const { default: measure } = (await import(pathToFileURL(join(folder, file)).href)) as {
      default: () => Promise<readonly Figure[]>
    }
    const figures = await measure()
    console.log(`${parse(file).name}, ${Math.round((performance.now() - start) / 1000)} s`)
    for (const { name, ratio, limit } of figures)
      console.log(`${ratio <= limit ? '  ' : '! '}${name}: ${ratio.toPrecision(3)} (at most ${limit})`)
  }
}
