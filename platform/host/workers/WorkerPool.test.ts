/*
 * Runs a pool of two workers on a small script whose behaviour depends on the word it is sent, and
 * checks that a failing or ending worker spoils only its own order.
 */
import { expect, test } from 'vitest'
import { WorkerPool } from './WorkerPool'

/** Answers with its own number and what it was given, fails, ends or never answers. */
const script = `
import { parentPort, threadId } from 'node:worker_threads'
parentPort.on('message', ({ input: [wish] }) => {
  if (wish === 'fail') throw new Error('It fell over.')
  if (wish === 'end') process.exit(0)
  if (wish !== 'never') parentPort.postMessage({ made: [wish, threadId] })
})`

test('whoever waits for a worker that dies hears of it, and the others get what they wanted', async () => {
  const pool = new WorkerPool(new URL(`data:text/javascript,${encodeURIComponent(script)}`), 2)
  const order = (wish: string, signal?: AbortSignal) => pool.make({ name: 'speak', input: [wish] }, signal)
  const unwanted = new AbortController()
  // Holds one of the two places until it is aborted, so all other orders pass through the
  // remaining place one after the other.
  const never = order('never', unwanted.signal)
  const outcomes = Promise.allSettled(['one', 'fail', 'two', 'end', 'three'].map((wish) => order(wish)))
  // Last in the queue, so once it is answered the five before it have been dealt with.
  await order('four')
  unwanted.abort()
  await expect(never).rejects.toThrow('aborted')
  const made = (wish: string) => ({ status: 'fulfilled', value: [wish, expect.any(Number)] })
  expect(await outcomes).toMatchObject([
    made('one'),
    { status: 'rejected', reason: { message: 'It fell over.' } },
    made('two'),
    { status: 'rejected', reason: { message: 'A worker ended before its work was done.' } },
    made('three'),
  ])
})
