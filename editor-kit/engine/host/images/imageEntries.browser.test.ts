/*
 * Drives the picture entries from decoding to upload with the browser's own canvas and WebGL2,
 * over a fake module. The handle 77 stands for whichever bitmap was taken last, so the upload gets
 * the one that the take handed out.
 */
import { expect, test, vi } from 'vitest'
import { fakeModule } from '../testing/fakeModule'
import { imageEntries } from './imageEntries'

async function picture(): Promise<Uint8Array> {
  const canvas = new OffscreenCanvas(8, 4)
  const context = canvas.getContext('2d')!
  context.fillStyle = 'rgb(0 255 0 / 0.5)'
  context.fillRect(0, 0, 8, 4)
  return new Uint8Array(await (await canvas.convertToBlob({ type: 'image/png' })).arrayBuffer())
}

test('a picture is decoded at the size asked for and lands in its texture; a broken one is told', async () => {
  const { module, link } = fakeModule()
  const graphics = new OffscreenCanvas(4, 2).getContext('webgl2')!
  const texture = graphics.createTexture()
  let taken: ImageBitmap | undefined
  Object.assign(module, {
    graphics,
    textures: new Map([[1, texture]]),
    handleOf: (value: ImageBitmap) => {
      taken = value
      return 77
    },
    valueBehind: () => taken,
  })
  const entries = imageEntries(link)
  const bytes = await picture()
  const decode = (data: Uint8Array, width: number) =>
    entries.importDecodeImage(link.copyIn(data), data.length, link.newText('image/png'), width, 2)
  // A take removes a finished result, so an id can be settled once. The failing expectation on 0
  // makes waitFor ask again.
  const settled = (id: number) =>
    vi.waitFor(() => {
      const result = entries.importTakeImageDecode(id)
      expect(result).not.toBe(0)
      return result
    })

  const ids = [decode(bytes, 4), decode(bytes.slice(0, 20), 4), decode(bytes, 0)]
  // Nothing was awaited since the decodes began, so the first is still pending, and asking for it
  // takes nothing away.
  expect([ids, entries.importTakeImageDecode(1)]).toEqual([[1, 2, 3], 0])
  expect(await Promise.all(ids.map(settled))).toEqual([77, -1, -1])
  expect([entries.importTakeImageDecode(1), taken?.width, taken?.height]).toEqual([-1, 4, 2])

  entries.importUploadImageTexture(1, 77)
  const pixel = new Uint8Array(4)
  graphics.bindFramebuffer(graphics.FRAMEBUFFER, graphics.createFramebuffer())
  graphics.framebufferTexture2D(graphics.FRAMEBUFFER, graphics.COLOR_ATTACHMENT0, graphics.TEXTURE_2D, texture, 0)
  graphics.readPixels(1, 1, 1, 1, graphics.RGBA, graphics.UNSIGNED_BYTE, pixel)
  // Half-transparent green is about 0, 128, 0, 128 when premultiplied, and 128 / 64 gives 2.
  // Without premultiplied alpha, green would be near 255 and give 4.
  expect([...pixel].map((value) => Math.round(value / 64))).toEqual([0, 2, 0, 2])
})
