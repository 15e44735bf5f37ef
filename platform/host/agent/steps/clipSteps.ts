import type { Generation, GenerationItem } from 'renderer/bridge'
import { clipAddress, clipOfRatio, clipSeconds } from '../../samples/clips'
import type { StepTable } from '../performStep'
import { planOf } from './pictureSteps'

const soundSeconds = { speech: 6, music: 20, sound: 2 } as const

/** Sounds are told by their wave only; whatever makes one hears this. */
const sound = './sounds/job-finished.wav'

export const clipSteps: StepTable<'startClip' | 'finishClip'> = {
  startClip: ({ media }, { design }) => {
    const [{ width, height }] = planOf(design).pages
    const startedAt = Date.now()
    const clip = {
      media,
      startedAt,
      ...(media === 'video'
        ? { ratio: width / height, seconds: clipSeconds }
        : { ratio: 4 / 3, seconds: soundSeconds[media] }),
    }
    return (latest) => {
      const before: Generation = latest.generation ?? { phase: '', startedAt, items: [] }
      const item: GenerationItem = { key: `${latest.turn?.id}:${before.items.length}`, ...clip }
      return { ...latest, generation: { ...before, phase: 'generating', items: [...before.items, item] } }
    }
  },

  finishClip:
    ({ media }) =>
    (latest) => {
      const { generation } = latest
      if (!generation) return latest
      const items = generation.items.map((item) =>
        item.media === media
          ? { ...item, url: media === 'video' ? clipAddress(clipOfRatio(item.ratio ?? 1)) : sound }
          : item,
      )
      return { ...latest, generation: { ...generation, items } }
    },
}
