/*
 * Offers the thumbnail calls of the interface, each run as a task whose handle can cancel it. The
 * calls for pictures open a film, use it within `withFilm`, which closes it again, and answer with
 * raw pixels, a JPEG atlas or colours. Waveforms need no film: they are mixed from the voices of
 * the block. Numbers from outside pass through `positive`, whose failure ends the task like any
 * other.
 */
import type { BlockId, FileOperations, TimeOperations } from 'editor-kit/module'
import type { Block } from '../../document'
import { readPixels } from '../../drawing'
import type { Engine } from '../../Engine'
import { asFailure, Failure } from '../../native/Failure'
import { voicesFor } from '../sound/voices'
import { makeAtlas } from './atlas'
import { dominantColors } from './dominantColors'
import { type Film, openFilm, openMedium } from './Film'
import { readWaveform } from './waveform'

type ThumbnailOperations = Pick<TimeOperations, Extract<keyof TimeOperations, `${string}Thumbnail${string}`>> &
  Pick<FileOperations, 'getDominantColors'>

/** Enough pixels to tell the colours of a picture. */
const colorHeight = 64

/** Small pictures and waveforms of what has a place in time. */
export function thumbnailOperations(engine: Engine): ThumbnailOperations {
  const { answers, blocks, kit, tasks } = engine

  const withFilm = async <Answer>(film: Film, use: (film: Film) => Promise<Answer>): Promise<Answer> => {
    try {
      // Without `await` here, the film would be closed while its pictures are still being drawn.
      return await use(film)
    } finally {
      film.close()
    }
  }
  // The grid is checked inside `withFilm`, so that a film already opened is closed even when the
  // numbers are refused.
  const atlasOf = async (film: Promise<Film>, columns: number, rows: number, signal: AbortSignal) =>
    withFilm(await film, (film) => makeAtlas(engine, film, positive(columns), positive(rows), signal))
  // Accepts a fill itself as well as a block that has one.
  const videoOf = (id: BlockId): Block => {
    const block = blocks.need(id)
    return block.type.group === 'fill' ? block : blocks.need(block.values.fill)
  }

  return {
    generateVideoThumbnailSequence: (id, height, begin, end, count, report) =>
      tasks.run(
        async (signal) => {
          const film = await openFilm(engine, blocks.need(id), positive(height))
          return withFilm(film, async ({ size, imageAt }) => {
            for (let frameIndex = 0; frameIndex < positive(count); frameIndex++) {
              // Takes the middle of each share between `begin` and `end`: from 2 to 6 with a count
              // of 4, that is 2.5, 3.5, 4.5 and 5.5.
              const image = await imageAt(begin + ((frameIndex + 0.5) * (end - begin)) / count)
              const data = readPixels(kit, image)
              image.delete()
              // Comes after the image is deleted and before the report, so a cancelled task leaks
              // no picture and reports no further one.
              if (signal.aborted) return
              report({ frameIndex, ...size, data })
              // The window lives on between two pictures.
              await new Promise((resolve) => setTimeout(resolve))
            }
          })
        },
        () => {},
        (failure) => report(answers.failure('generateVideoThumbnailSequence', failure)),
      ),
    cancelVideoThumbnailSequenceGeneration: (handle) => tasks.cancel(handle),
    generateAudioThumbnailSequence: (id, peaksPerChunk, begin, end, peaks, channels, report) =>
      tasks.run(
        async (signal) => {
          const block = blocks.need(id)
          // While a medium is unknown, `playedLength` falls back to the duration of the block;
          // waiting lets the voices get their real stretch.
          await engine.resourcesReady(block)
          const options = { begin, end, channels, peaks: positive(peaks), peaksPerChunk: positive(peaksPerChunk) }
          // One step of the waveform may report several chunks in a row. If the receiver cancels
          // during one of them, the rest is held back.
          const tell: typeof report = (chunk) => {
            if (!signal.aborted) report(chunk)
          }
          return readWaveform(engine, () => voicesFor(engine, block), options, tell, signal)
        },
        () => {},
        (failure) => report(answers.failure('generateAudioThumbnailSequence', failure)),
      ),
    cancelAudioThumbnailSequenceGeneration: (handle) => tasks.cancel(handle),
    getVideoFillThumbnail: (id, height, done) =>
      tasks.startBytes('getVideoFillThumbnail', done, (signal) =>
        atlasOf(openMedium(engine, videoOf(id), positive(height)), 1, 1, signal),
      ),
    getVideoFillThumbnailAtlas: (id, columns, rows, height, done) =>
      tasks.startBytes('getVideoFillThumbnailAtlas', done, (signal) =>
        atlasOf(openMedium(engine, videoOf(id), positive(height)), columns, rows, signal),
      ),
    getPageThumbnailAtlas: (id, columns, rows, height, done) =>
      tasks.startBytes('getPageThumbnailAtlas', done, (signal) =>
        atlasOf(openFilm(engine, blocks.need(id), positive(height)), columns, rows, signal),
      ),
    getDominantColors: (id, done, { count, ignoreWhite }) =>
      tasks.run(
        async () =>
          withFilm(await openFilm(engine, blocks.need(id), colorHeight), async ({ imageAt }) => {
            // Only the very first moment is judged, also for pages and videos that change later.
            const image = await imageAt(0)
            const colors = dominantColors(readPixels(kit, image), count, ignoreWhite)
            image.delete()
            return colors
          }),
        done,
        (failure) => done(answers.failure('getDominantColors', asFailure(failure))),
      ),
  }
}

/**
 * Refuses zero, negative numbers, fractions and NaN, which would otherwise end up as sizes of
 * surfaces and arrays or as divisors.
 */
function positive(count: number): number {
  if (Number.isInteger(count) && count > 0) return count
  throw new Failure(`${count} is no number of pictures or pixels.`)
}
