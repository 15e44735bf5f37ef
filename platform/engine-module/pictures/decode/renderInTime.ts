import { PatientWorker, type WorkerFiles } from '../../module/PatientWorker'
import { Failure } from '../../native/Failure'
import type { DrawingTask } from './drawingWorker'
import type { Pixels } from './renderDrawing'

/** Shared by all engines of a window. */
const worker = new PatientWorker<DrawingTask, Pixels>(
  'drawingWorker',
  (reason) => new Failure(`The drawing cannot be shown: ${reason}`),
)

/** Renders drawings beside the window, where a filter of a few letters can keep a renderer busy for hours. */
export const renderInTime = (
  host: WorkerFiles,
  module: WebAssembly.Module,
  task: DrawingTask,
  patience = 10_000,
): Promise<Pixels> => worker.ask(host, task, patience, module)
