import type { Experiment } from 'renderer/bridge'
import type { Requests } from './Requests'
import { Watched } from './Watched'

/** Features on trial, as the host has them now. */
export class Experiments {
  readonly list = new Watched<readonly Experiment[]>([])

  private latestLoad = 0

  constructor(private readonly requests: Requests) {}

  readonly load = async (): Promise<void> => {
    const load = ++this.latestLoad
    try {
      const answer = await this.requests.send('experiments', { op: 'list' })
      if (load === this.latestLoad) this.take(answer)
    } catch {
      // Nobody misses an experiment that could not be asked for.
    }
  }

  readonly take = (answer: readonly Experiment[]): void => this.list.set(Array.isArray(answer) ? answer : [])
}

export const canCreatePacks = (experiments: readonly Experiment[]): boolean =>
  experiments.some(({ id, on }) => id === 'pack-create' && on)
