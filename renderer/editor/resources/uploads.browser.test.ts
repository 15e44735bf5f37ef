/*
 * Runs a real engine in the browser on uploads kept in the origin's private file system. The first
 * test saves one scene twice and looks at what the store was given; the second disposes of an
 * engine in the middle of a read, then deletes the upload.
 */
import { TrelvoEngine } from 'editor-kit'
import { storeUploadInOpfs } from 'editor-kit/ui'
import { expect, onTestFinished, test, vi } from 'vitest'
import { saveSceneWithResources } from './saveSceneWithResources'

const pixel =
  'data:image/png;base64,iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg=='

test('a file that was uploaded into this window is kept with the design that shows it', async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {})
  const upload = await storeUploadInOpfs(await (await fetch(pixel)).blob())
  const engine = await TrelvoEngine.init({ baseURL: './assets/' })
  onTestFinished(() => engine.dispose())
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  const fill = block.createFill('image')
  block.setString(fill, 'fill/image/imageFileURI', upload)
  block.setFill(page, fill)

  const store = vi.fn(async (_: string | File) => 'workspace://assets/kept.png')
  // The second save finds the address remembered for this editor, so the upload is neither read
  // nor stored again.
  for (const _ of ['first', 'second']) await saveSceneWithResources(engine, store)
  // As a file, since a film wouldn't fit into an address, and only once.
  const [[file], ...others] = store.mock.calls as [[File]]
  expect([file.name, file.type, file.size, others]).toEqual(['resource.png', 'image/png', 70, []])
})

test('an editor that is left while it reads an upload gives the file back', async () => {
  const upload = await storeUploadInOpfs(await (await fetch(pixel)).blob())
  const engine = await TrelvoEngine.init({ baseURL: './assets/' })
  // Taken before the spy replaces it, as the mock has to pass each message on.
  const { postMessage } = Worker.prototype
  const reading = new Promise<void>((resolve) => {
    vi.spyOn(Worker.prototype, 'postMessage').mockImplementation(function (this: Worker, ...given: unknown[]) {
      Reflect.apply(postMessage, this, given)
      if (Object.hasOwn(given[0] as object, 'read')) resolve()
    })
  })
  // Not awaited, and its failure is swallowed: the engine goes away before the answer matters.
  engine.editor.getMimeType(upload).catch(() => {})
  await reading
  engine.dispose()
  const root = await navigator.storage.getDirectory()
  const uploads = await (await root.getDirectoryHandle('trelvo')).getDirectoryHandle('uploads')
  // Removal is refused while a handle still locks the file, so it is tried again until the lock is
  // gone.
  await vi.waitFor(() => uploads.removeEntry(upload.split('/').at(-1)!))
})
