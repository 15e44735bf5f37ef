import { parentPort } from 'node:worker_threads'
import { GenerationFailure } from 'platform/gateway'
import { makers } from './makers'
import type { Answer, Order } from './WorkerPool'

// Makes one thing after the other. Any failure but a refusal ends the worker, so that nothing half made stays in its memory.
parentPort?.on('message', async ({ name, input }: Order) => {
  const make = makers[name] as (...input: readonly unknown[]) => unknown
  try {
    answer({ made: await make(...input) })
  } catch (error) {
    if (!(error instanceof GenerationFailure)) throw error
    answer({ refusal: { code: error.code, message: error.message } })
  }
})

const answer = (answer: Answer): void => parentPort?.postMessage(answer)
