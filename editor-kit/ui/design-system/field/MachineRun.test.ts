/*
 * Runs a small machine through MachineRun and logs the order in which its requests are performed.
 * Its "then" requests send an event back into the same run, which is the nested case that the
 * order rules are about.
 */
import { expect, test, vi } from 'vitest'
import { setup } from 'xstate'
import { MachineRun } from './MachineRun'

type Event = { type: 'go' } | { type: 'deeper' } | { type: 'later' } | { type: 'settled' }
type Request = { type: 'did'; what: string } | { type: 'then'; event: Event }

const { emit, createMachine } = setup({ types: { events: {} as Event, emitted: {} as Request } })
const did = (what: string) => emit({ type: 'did', what })
const machine = createMachine({
  initial: 'waiting',
  states: { waiting: { after: { 10: { actions: did('timer') } } } },
  on: {
    go: { actions: [did('first'), emit({ type: 'then', event: { type: 'deeper' } }), did('last')] },
    deeper: { actions: did('deeper') },
    settled: { actions: did('settled') },
  },
})

function run() {
  const log: string[] = []
  // The type is written out because the initializer refers to the session itself, which TypeScript
  // couldn't infer.
  const session: MachineRun<typeof machine> = new MachineRun(machine, {
    input: undefined,
    settled: { type: 'settled' },
    perform: (request) => {
      if (request.type === 'then') session.send(request.event)
      else log.push(request.what)
    },
  })
  session.actor.start()
  return { session, log }
}

test('what a request leads to comes before the requests behind it, and the machine hears once that all is done', () => {
  // Must come before the run starts, since entering "waiting" sets its timer at once.
  vi.useFakeTimers()
  const { session, log } = run()
  session.send({ type: 'go' })
  // "go" yields three requests. Performing the second sends "deeper", whose request is done before
  // "last"; "settled" waits until the outermost send is through.
  expect(log.splice(0)).toEqual(['first', 'deeper', 'last', 'settled'])
  vi.advanceTimersByTime(10)
  expect(log.splice(0)).toEqual(['timer', 'settled'])
  // Collecting only returns the three requests: none is performed and no "settled" follows, so the
  // log stays empty.
  expect(session.collect({ type: 'go' })).toHaveLength(3)
  expect(log).toEqual([])
  session.end()
  session.send({ type: 'go' })
  expect(log).toEqual([])
  vi.useRealTimers()
})
