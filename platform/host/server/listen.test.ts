/*
 * Checks that a data folder keeps its port and name between starts. Port 0 asks for the folder's
 * own port, and each opening listens before it looks up the name.
 */
import { createServer } from 'node:http'
import { expect, onTestFinished, test, vi } from 'vitest'
import { testFolder } from '../testing/testHost'
import { keepPort, listen } from './listen'

test('a data folder has a port and a name for good, and no name at another port', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const folder = await testFolder()
  const open = async () => {
    const server = createServer()
    onTestFinished(() => void server.close())
    const port = await listen(server, 0, folder)
    return { server, address: { port, name: await keepPort(folder, port) } }
  }
  const first = await open()
  expect(first.address.name).toEqual(expect.any(String))
  const meanwhile = await open()
  expect([meanwhile.address.port === first.address.port, meanwhile.address.name]).toEqual([false, null])
  // The port is free again only once the server has closed; before that, the third opening would
  // be given another.
  await new Promise((closed) => first.server.close(closed))
  expect((await open()).address).toEqual(first.address)
})
