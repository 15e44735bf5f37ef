import type { TakenFile } from '../takeIn'

export interface Conversion extends TakenFile {
  /** What the numbers of its colours mean. */
  readonly profile: Uint8Array | undefined
}

type Answer = TakenFile | { readonly failure: string }

/** Files of strangers can keep their readers busy for hours. */
const patience = 60_000

/** Makes a picture one of a format that every browser shows, beside the page or the host, which go on meanwhile. */
export async function convertBeside(conversion: Conversion): Promise<TakenFile> {
  const { ask, end } = await startWorker()
  let timer: ReturnType<typeof setTimeout> | undefined
  try {
    const tooLong = new Promise<never>((_, reject) => {
      timer = setTimeout(() => reject(new Error('It takes too long.')), patience)
    })
    const answer = await Promise.race([ask(conversion), tooLong])
    if ('failure' in answer) throw new Error(answer.failure)
    return answer
  } finally {
    clearTimeout(timer)
    end()
  }
}

interface StartedWorker {
  readonly ask: (conversion: Conversion) => Promise<Answer>
  readonly end: () => void
}

async function startWorker(): Promise<StartedWorker> {
  if (typeof Worker === 'undefined') return startInNode()
  const worker = new Worker(new URL('./convertPicture.mjs', import.meta.url), { type: 'module' })
  return {
    ask: (conversion) =>
      new Promise((resolve, reject) => {
        worker.onmessage = ({ data }: MessageEvent<Answer>) => resolve(data)
        worker.onerror = ({ message }) => reject(new Error(message))
        worker.postMessage(conversion)
      }),
    end: () => worker.terminate(),
  }
}

function startInNode(): StartedWorker {
  const threads = process.getBuiltinModule('node:worker_threads')
  const worker = new threads.Worker(new URL('./convertPicture.mjs', import.meta.url))
  return {
    ask: (conversion) =>
      new Promise((resolve, reject) => {
        worker.once('message', resolve).once('error', reject)
        worker.postMessage(conversion)
      }),
    end: () => void worker.terminate(),
  }
}
