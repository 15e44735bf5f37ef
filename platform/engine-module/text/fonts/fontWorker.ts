/** The script of the worker in which foreign fonts are read for the first time. */
import type { WorkerFailure } from '../../module/PatientWorker'
import type { ExaminedFont } from './ExaminedFont'
import { examineFont } from './examineFont'

self.onmessage = ({ data }: MessageEvent<Uint8Array>) =>
  examineFont(data).then(answer, (error) => answer({ failure: String(error) }))

const answer = (message: ExaminedFont | WorkerFailure) => self.postMessage(message)
