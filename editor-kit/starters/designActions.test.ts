/*
 * Checks the limit for uploads from both sides: a file of exactly 2 ** 30 bytes is kept, and one
 * byte more is refused.
 */
import { expect, test, vi } from 'vitest'
import { registerUploads } from './designActions'

test('a file with which the design could never be stored is refused at once, by its name', async () => {
  const register = vi.fn()
  const localUpload = vi.fn(async () => 'kept')
  const trelvo = { actions: { register }, i18n: { setTranslations() {} }, utils: { localUpload } }
  registerUploads(trelvo as unknown as Parameters<typeof registerUploads>[0])
  // The handler is the second argument of the first call to `register`.
  const [[, upload]] = register.mock.calls as [[string, (file: object) => Promise<unknown>]]
  await expect(upload({ name: 'harbour.mp4', size: 2 ** 30 })).resolves.toBe('kept')
  await expect(upload({ name: 'harbour.mp4', size: 2 ** 30 + 1 })).rejects.toMatchObject({
    code: 'UPLOAD.TOO_LARGE',
    args: { name: 'harbour.mp4' },
  })
  // The refused file never got as far as the upload.
  expect(localUpload).toHaveBeenCalledOnce()
})
