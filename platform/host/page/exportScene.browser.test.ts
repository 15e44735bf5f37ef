/*
 * Runs real exports in a browser: builds a small page filled with a drawing, saves it as text, and
 * has that text made into each type of file.
 */
import { TrelvoEngine } from 'editor-kit'
import { expect, onTestFinished, test } from 'vitest'
import { exportScene } from './exportScene'

test('a stored scene becomes a picture, a PDF and a film, with the files of its design', async () => {
  // `exportScene` looks for `assets/` from the document's base, which has to be the root here.
  const base = document.head.appendChild(document.createElement('base'))
  base.href = '/'
  const engine = await TrelvoEngine.init({ baseURL: '/assets/' })
  onTestFinished(() => {
    engine.dispose()
    base.remove()
  })
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setWidth(page, 40)
  block.setHeight(page, 30)
  block.setDuration(page, 0.2)
  const fill = block.createFill('image')
  block.setString(fill, 'fill/image/imageFileURI', 'workspace://drawing')
  block.setFill(page, fill)
  const text = await scene.saveToString({ allowedResourceSchemes: ['workspace'] })

  const drawing = '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 3"><path fill="lime" d="M0 0h4v3H0z"/></svg>'
  const order = {
    name: 'Page',
    scene: URL.createObjectURL(new Blob([text])),
    files: `${URL.createObjectURL(new Blob([drawing]))}#`,
    block: page,
  }
  const picture = await createImageBitmap(await exportScene({ ...order, type: 'image/png' }))
  const context = new OffscreenCanvas(40, 30).getContext('2d')!
  context.drawImage(picture, 0, 0)
  // Lime is 0, 255, 0, so the middle pixel shows that the drawing was found and drawn.
  expect([picture.width, picture.height, ...context.getImageData(20, 15, 1, 1).data]).toEqual([40, 30, 0, 255, 0, 255])
  const startOf = async (file: File, length: number) => (await file.text()).slice(0, length)
  expect(await startOf(await exportScene({ ...order, type: 'application/pdf' }), 4)).toBe('%PDF')
  // In an MP4, `ftyp` comes after four bytes of length, so it isn't at the very start.
  expect(await startOf(await exportScene({ ...order, type: 'video/mp4' }), 12)).toContain('ftyp')
  // No block has this id.
  await expect(exportScene({ ...order, block: 4000, type: 'image/png' })).rejects.toThrow('could not be exported')
})
