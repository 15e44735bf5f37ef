/*
 * Binds the two exports to the engine's tasks, which hand the outcome to `done`. Ids are looked up
 * inside the task's own function, next to the work that needs the block.
 */
import type { FileOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { exportColorMask } from './exportColorMask'
import { exportPicture } from './exportPicture'
import { exportPdf } from './pdf/exportPdf'

type ExportOperations = Pick<FileOperations, 'exportToBuffer' | 'exportWithColorMaskToBuffer'>

export function exportOperations(engine: Engine): ExportOperations {
  const { answers, blocks, tasks } = engine
  return {
    exportToBuffer: (id, type, onProgress, done, options) =>
      tasks.startBytes('exportToBuffer', done, async (signal) => {
        const block = blocks.need(id)
        const report = onProgress ?? (() => {})
        // A PDF reports its own progress and gets the signal. Other types are one step, told as 0
        // of 1 and then 1 of 1.
        if (type === 'application/pdf') return exportPdf(engine, block, options, report, signal)
        report(0, 1)
        const bytes = await exportPicture(engine, block, type, options)
        report(1, 1)
        return bytes
      }),
    exportWithColorMaskToBuffer: (id, type, r, g, b, done, options) =>
      tasks.run(
        () => exportColorMask(engine, blocks.need(id), type, [r, g, b], options),
        ({ picture, mask }) => done(picture, mask),
        (failure) =>
          done(
            answers.failure('exportWithColorMaskToBuffer', failure),
            answers.failure('exportWithColorMaskToBuffer', failure),
          ),
      ),
  }
}
