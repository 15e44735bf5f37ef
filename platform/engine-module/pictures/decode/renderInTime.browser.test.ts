/*
 * Checks in a browser, with the built worker script and renderer, that one drawing can't block the
 * others.
 */
import { expect, test } from 'vitest'
import { renderInTime } from './renderInTime'

const drawing = (content: string) => ({
  bytes: new TextEncoder().encode(`<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 4 3">${content}</svg>`),
  size: { width: 400, height: 300 },
  fonts: [],
})

test('a drawing that would take hours is given up, and those after it are drawn', async () => {
  const host = {
    readModuleFile: async () => new Uint8Array(await (await fetch('/assets/core/drawings.js')).arrayBuffer()),
  }
  const module = await WebAssembly.compileStreaming(fetch('/assets/core/drawings.wasm'))
  const lime = drawing('<path fill="lime" d="M0 0h4v3H0z"/>')
  const endless = drawing(
    '<filter id="f"><feTurbulence baseFrequency="1" numOctaves="1000000"/></filter><path filter="url(#f)" d="M0 0h4v3H0z"/>',
  )
  // All three are asked for before any is awaited, so the endless one stands between two that can
  // be drawn.
  const started = renderInTime(host, module, lime)
  // Gives up after 300 milliseconds instead of the default 10,000, to keep the test short.
  const givenUp = renderInTime(host, module, endless, 300)
  const next = renderInTime(host, module, lime)
  await expect(givenUp).rejects.toThrow('it takes too long')
  // The first pixel has to be opaque lime.
  for (const pixels of [await started, await next]) expect([...pixels.data.subarray(0, 4)]).toEqual([0, 255, 0, 255])
})
