/*
 * Checks how untilStored treats a host that is away, against a stubbed window. The window is a
 * real EventTarget, so that each test can bring the host back by dispatching "online".
 */
import { hostMissingMessage } from 'renderer/bridge'
import { expect, test, vi } from 'vitest'
import { Requests } from './Requests'

test('a name that was typed while the host was away is stored once it is back, and a refused one is not', async () => {
  const invoke = vi.fn().mockRejectedValueOnce(new Error(hostMissingMessage)).mockResolvedValueOnce('stored')
  const window = Object.assign(new EventTarget(), { brisel: { invoke } })
  vi.stubGlobal('window', window)
  const requests = new Requests()
  const rename = () => requests.invokeShowingError('renameDesign', { id: 'd', title: 'Poster' })
  const renamed = requests.untilStored(rename)
  await vi.waitFor(() => expect(requests.error.current).toBe(hostMissingMessage))
  window.dispatchEvent(new Event('online'))
  expect(await renamed).toBe('stored')

  // Any error other than the missing host reaches the caller and isn't tried again, hence three
  // calls in all: lost, repeated, refused.
  invoke.mockRejectedValueOnce(new Error('This design no longer exists.'))
  await expect(requests.untilStored(rename)).rejects.toThrow('no longer exists')
  expect(invoke).toHaveBeenCalledTimes(3)
})

test('of two names, the last one typed stays, also when the host went away with the first', async () => {
  const names: string[] = []
  let isAway = true
  const window = Object.assign(new EventTarget(), { brisel: {} })
  vi.stubGlobal('window', window)
  const requests = new Requests()
  const rename = (name: string) =>
    requests.untilStored(async () => {
      if (isAway) throw new Error(hostMissingMessage)
      names.push(name)
    })
  // Not awaited, as it stays pending until "online".
  rename('First')
  // The first attempt must have failed before isAway changes, or the name would be stored without
  // a second try.
  await vi.waitFor(() => expect(requests.error.current).toBe(hostMissingMessage))
  isAway = false
  const last = rename('Second')
  window.dispatchEvent(new Event('online'))
  await last
  // The older name is stored first, so it can't overwrite the newer one.
  expect(names).toEqual(['First', 'Second'])
})
