/*
 * Offers the export of a block as video or as sound, each as a task that ends in bytes. A call
 * looks up the block, turns down what cannot be exported, and runs the work with `Steps` of its
 * own. These stay in a set that both operations share, so that the end of the engine can break off
 * the waits of all running exports.
 */
import type { FileOperations } from 'editor-kit/module'
import type { Engine } from '../../Engine'
import { Failure } from '../../native/Failure'
import { exportSound } from './exportSound'
import { exportVideo } from './exportVideo'
import { Steps } from './Steps'

/** Writes what is played into files. */
export function mediaExportOperations(
  engine: Engine,
): Pick<FileOperations, 'exportVideoToBuffer' | 'exportAudioToBuffer'> {
  const { blocks, host, tasks } = engine
  const running = new Set<Steps>()
  engine.onEnd(() => {
    for (const steps of running) steps.end()
  })
  const withSteps = async (work: (steps: Steps) => Promise<Uint8Array>): Promise<Uint8Array> => {
    const steps = new Steps()
    running.add(steps)
    try {
      // Without this `await` the `finally` block would end the steps while the work still waits on
      // them.
      return await work(steps)
    } finally {
      running.delete(steps)
      steps.end()
    }
  }
  return {
    exportVideoToBuffer: (id, offset, duration, type, report, done, options) =>
      tasks.startBytes('exportVideoToBuffer', done, async (signal) => {
        const block = blocks.need(id)
        if (type !== 'video/mp4') throw new Failure(`This engine cannot export "${type}".`)
        if (!host.has('importCreateVideoEncoder')) throw new Failure('There is nothing here that could write videos.')
        // Asked this way round, the check turns down NaN along with 0 and negative lengths.
        if (!(duration > 0)) throw new Failure('A video needs a length.')
        return withSteps((steps) => exportVideo(engine, steps, block, { offset, duration }, options, report, signal))
      }),
    exportAudioToBuffer: (id, offset, duration, type, report, done, options) =>
      tasks.startBytes('exportAudioToBuffer', done, async (signal) => {
        const block = blocks.need(id)
        if (!(duration > 0)) throw new Failure('A sound needs a length.')
        return withSteps((steps) =>
          exportSound(engine, steps, block, { offset, duration }, type, options, report, signal),
        )
      }),
  }
}
