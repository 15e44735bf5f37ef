import type { FileOperations } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { exportColorMask } from './exportColorMask'
import { exportPdf } from './exportPdf'
import { exportPicture } from './exportPicture'

type ExportOperations = Pick<
  FileOperations,
  'exportToBuffer' | 'exportWithColorMaskToBuffer' | 'exportVideoToBuffer' | 'exportAudioToBuffer' | 'getDominantColors'
>

export function exportOperations(engine: Engine): ExportOperations {
  const { answers, blocks, tasks } = engine
  const unready = (): never => {
    throw new Failure('This engine cannot export this yet.')
  }
  return {
    exportToBuffer: (id, type, onProgress, done, options) =>
      tasks.startBytes('exportToBuffer', done, async (signal) => {
        const block = blocks.need(id)
        const report = onProgress ?? (() => {})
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
    exportVideoToBuffer: (_id, _offset, _duration, _type, _progress, done) =>
      tasks.startBytes('exportVideoToBuffer', done, unready),
    exportAudioToBuffer: (_id, _offset, _duration, _type, _progress, done) =>
      tasks.startBytes('exportAudioToBuffer', done, unready),
    getDominantColors: (_id, done) =>
      tasks.run(
        unready,
        () => {},
        (failure) => done(answers.failure('getDominantColors', failure)),
      ),
  }
}
