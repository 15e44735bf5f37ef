import { inNode } from '../../module/files'
import { PatientWorker, type WorkerFiles } from '../../module/PatientWorker'
import { type ExaminedFont, UnreadableFont } from './ExaminedFont'

/** Milliseconds. The largest fonts take a quarter of it. */
const patience = 3000

/** Shared by all engines of a window. */
const worker = new PatientWorker<Uint8Array, ExaminedFont>('fontWorker', () => new UnreadableFont())

/** Pages have fonts read beside the window; a script has nobody who would wait for a frame. */
export async function examineInTime(host: WorkerFiles, file: Uint8Array): Promise<ExaminedFont> {
  if (!inNode) return worker.ask(host, file, patience)
  const { examineFont } = await import('./examineFont')
  return examineFont(file)
}
