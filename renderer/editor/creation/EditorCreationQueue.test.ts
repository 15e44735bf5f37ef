/*
 * Checks the order in which the queue starts its builds, and that neither a cancelled nor a failed
 * one blocks it. The builds end only when the test says so, through the functions collected in
 * `end`, so each start can be watched by itself.
 */
import { expect, test } from 'vitest'
import { EditorCreationQueue } from './EditorCreationQueue'

test('one editor is built at a time, the one in sight first, then the latest viewed', async () => {
  const queue = new EditorCreationQueue()
  const started: string[] = []
  const end = new Map<string, () => void>()
  const add = (name: string, visible = false, viewedAt?: number) => {
    const build = () =>
      new Promise<string>((resolve) => {
        started.push(name)
        end.set(name, () => resolve(name))
      })
    return queue.enqueue(build, { visible, viewedAt })
  }
  const first = add('first', true)
  add('older', false, 1)
  add('newer', false, 2)
  add('as new', false, 2)
  const seen = add('seen later')
  const left = add('left', true)
  // Moves ahead of those waiting out of sight, though it was added after them.
  seen.reorder({ visible: true })
  left.cancel()
  // The first build starts within `enqueue` itself, as nothing else runs, so there is nothing to
  // wait for.
  expect(started).toEqual(['first'])
  end.get('first')!()
  expect(await first.editor).toBe('first')
  await expect.poll(() => started).toEqual(['first', 'seen later'])
  // Whoever has gone holds nobody up, even while its editor is still being built.
  seen.cancel()
  end.get('newer')!()
  // Both have `viewedAt` 2, and among equals the one that was added earlier goes first.
  await expect.poll(() => started).toEqual(['first', 'seen later', 'newer', 'as new'])
  end.get('seen later')!()
  await seen.editor
  // The cancelled build still delivers its editor, but its end frees no place: "as new" is running
  // by then, so "older" must go on waiting.
  expect(started).not.toContain('older')

  const failing = new EditorCreationQueue()
  const broken = failing.enqueue(
    () => {
      // Thrown before there is any promise; it must still reject `editor` and free the queue.
      throw new Error('No memory')
    },
    { visible: true },
  )
  const next = failing.enqueue(async () => 'next', { visible: true })
  await expect(broken.editor).rejects.toThrow('No memory')
  expect(await next.editor).toBe('next')
})
