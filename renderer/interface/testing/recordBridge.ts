import type { Bridge, Channel } from 'renderer/bridge'
import { afterEach } from 'vitest'

type Answers = Partial<Record<Channel, (payload: never) => unknown>>

afterEach(() => {
  window.brisel = undefined
})

/** Stands in for the host until the test ends: gives the requests it was sent, and answers them as the test says. */
export function recordBridge(answers: Answers = {}, members: Partial<Bridge> = {}): [Channel, unknown][] {
  const requests: [Channel, unknown][] = []
  const nothingEnds = () => () => {}
  window.brisel = {
    invoke: async (channel, payload) => {
      requests.push([channel as Channel, payload])
      return answers[channel as Channel]?.(payload as never)
    },
    subscribe: nothingEnds,
    onSaveBeforeClose: nothingEnds,
    onOpenDesign: nothingEnds,
    onChooseSetup: nothingEnds,
    onJobFinished: nothingEnds,
    filePaths: (files) => files.map(({ name }) => name),
    ...members,
  }
  return requests
}
