import { availableParallelism, totalmem } from 'node:os'
import type { Makers } from './makers'
import { type Order, WorkerPool } from './WorkerPool'

/** The host answers on a core of its own, and has less than a tenth of the memory painted in. */
const most = Math.max(1, Math.min(availableParallelism() - 1, Math.floor(totalmem() / 2 ** 31)))

// Not by the script's name alone, which a build would take for a file that it has to bring along.
const script = 'worker.mjs'
const pool = new WorkerPool(new URL(script, import.meta.url), most)
/** Nobody's message waits for somebody's pictures. */
const reader = new WorkerPool(new URL(script, import.meta.url), 1)

type Made<Name extends keyof Makers> = Promise<Awaited<ReturnType<Makers[Name]>>>

/** Has something made by a worker. Whoever no longer wants it aborts the signal. */
export const make = <Name extends keyof Makers>(
  name: Name,
  input: Parameters<Makers[Name]>,
  signal?: AbortSignal,
): Made<Name> => pool.make({ name, input } satisfies Order, signal) as Made<Name>

/** The same as a function that is called like the one it stands for. */
const maker =
  <Name extends keyof Makers>(name: Name) =>
  (...input: Parameters<Makers[Name]>): Made<Name> =>
    make(name, input)

export const filmPicture = maker('filmPicture')
export const filmThing = maker('filmThing')
export const paintThing = maker('paintThing')
/** A book takes a while. */
export const pagesOfPdf = (file: Uint8Array): Made<'pagesOfPdf'> =>
  make('pagesOfPdf', [file], AbortSignal.timeout(30_000))
export const speak = maker('speak')
export const tuneForFilm = maker('tuneForFilm')

/** What somebody waits for. A damaged file can keep its reader busy for hours. */
const atOnce =
  <Name extends keyof Makers>(name: Name, patience?: number) =>
  (...input: Parameters<Makers[Name]>): Made<Name> =>
    reader.make({ name, input }, patience ? AbortSignal.timeout(patience) : undefined) as Made<Name>

export const rateBrief = atOnce('rateBrief')
export const readLogo = atOnce('readLogo', 10_000)
export const wordsOfPdf = atOnce('wordsOfPdf', 20_000)
