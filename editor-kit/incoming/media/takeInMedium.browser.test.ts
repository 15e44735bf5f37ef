/*
 * Takes films and sounds through `takeInMedium` and `stillOf` in a browser, whose decoders and
 * canvas they use. Samples are fetched or built in place, then judged by type, size, sound and the
 * sentence of the refusal.
 */
import { expect, test } from 'vitest'
import { stillOf, takeInMedium } from './takeInMedium'

const sample = async (name: string) =>
  (await fetch(new URL(`../../../platform/engine-module/media/samples/${name}`, import.meta.url))).blob()

/** A tenth of a second, as messengers write it. */
const note =
  'data:audio/ogg;base64,T2dnUwACAAAAAAAAAAAAAAAAAAAAAAIotXIBE09wdXNIZWFkAQE4AYC7AAAAAABPZ2dTAAAAAAAAAAAAAAAAAAABAAAASZW+VAEuT3B1c1RhZ3MGAAAAZmZtcGVnAQAAABQAAABlbmNvZGVyPUxhdmMgbGlib3B1c09nZ1MABPgTAAAAAAAAAAAAAAIAAABJ7OoaBkUvOUI2JniCAbdsRyTqAkZv+rYb5ljZYnKBFfVx1KFtqx9p7aFDtzf8idJyMd1jZ3yAL00tsVZzxw/xnGoeXa1L0LmMv1sHRwldWXijP/esmIUDV0wlja/HTN0qVapaNYGBxsQoyZsZ2FRsEiDUmZfxKxBXrCzBha+yeJujElFFAKt2t1z4vykxzoTT1UVF9qbKYMJmK7h3WgmQtDfEyJL4Rm1dAPh3t8aZFb/yT4WvurJNeJujEbQcv1JRC8ZLKOf4p0aSDiuTfARGVWafArWic8EAlnW8ER0Wd8lXCjPElElWeL69CKN9fGWukkU5QS1A6oAXeJujX3Wc/EWeXF4bC3ZYgyl616T68YW3+QVeNM8B0EJIQrwKMFmDhkCDIJ4+Cn7sjBi8J9mteIJYNh6wya/kV/LvCxpws681QakNBaNYwAJcatnREN/sZ52z/4Q='

test('a film is known by what it holds, and shows a picture of itself', async () => {
  const film = await sample('tone.webm')
  const { seconds, size, hasSound } = await takeInMedium(film, 'tone')
  expect([Math.round(seconds), size, hasSound]).toEqual([2, { width: 64, height: 36 }, true])
  const still = await createImageBitmap((await stillOf(film))!)
  expect([still.width, still.height]).toEqual([64, 36])
})

test('sounds in files that few programs take get another kind of file, as they are', async () => {
  const taken = await takeInMedium(await (await fetch(note)).blob(), 'note.opus')
  expect(taken).toMatchObject({ type: 'audio/x-m4a', hasSound: true })
  // Feeding the result back shows that the new file opens by itself and that its sound still
  // counts as heard.
  expect(await takeInMedium(taken.file, 'note.m4a')).toMatchObject({ type: 'audio/x-m4a', hasSound: true })
})

// `lookAt` refuses the first by its opening bytes alone. The second gets past it, but its first
// box announces 0x18 = 24 bytes where only 12 exist, so reading fails later and the catch turns
// that into `damaged`.
test.each([
  ['old.avi', 'RIFF\0\0\0\0AVI LIST', 'can’t be played'],
  ['cut.mp4', '\0\0\0\x18ftypmp42', 'is damaged'],
])('%s: the person reads why not', async (name, start, reason) => {
  await expect(takeInMedium(new Blob([start]), name)).rejects.toThrow(reason)
})
