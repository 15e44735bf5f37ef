import type { MediumAnswer, MediumToPlay } from './mediaWorker'

/** Files of strangers may keep their decoders busy. */
const patience = 30_000

/** Plays the beginning of a film or a sound beside the page: gives a picture of it, or says why nobody can play it. */
export async function playMedium(
  medium: MediumToPlay,
): Promise<{ readonly still?: File; readonly hasSound?: boolean; readonly problem?: string }> {
  const worker = new Worker(new URL('media-worker.js', document.baseURI))
  const answer = await new Promise<MediumAnswer>((resolve) => {
    const fail = (failure: string) => resolve({ failure })
    setTimeout(fail, patience, 'It takes too long.')
    worker.onerror = ({ message }) => fail(message)
    worker.onmessage = ({ data }: MessageEvent<MediumAnswer>) => resolve(data)
    worker.postMessage(medium)
  }).finally(() => worker.terminate())
  if ('failure' in answer) throw new Error(answer.failure)
  if ('problem' in answer) return answer
  const { hasSound, still } = answer
  return { hasSound, ...(still && { still: new File([still], 'still.jpg', { type: still.type }) }) }
}
