/*
 * Removes an upload while its `add` is still under way, and expects the later call to win, with
 * nothing left in the store.
 */
import { expect, test } from 'vitest'
import { keptUploads } from './keptUploads'

test('a file that is removed while it is still being kept doesn’t come back', async () => {
  const uri = URL.createObjectURL(new Blob(['film']))
  const keeping = keptUploads.add('zv.zelvan.video.upload', { id: 'film', label: { en: 'film.mp4' }, meta: { uri } })
  await keptUploads.remove('film')
  await keeping
  expect(await keptUploads.all()).toEqual([])
})
