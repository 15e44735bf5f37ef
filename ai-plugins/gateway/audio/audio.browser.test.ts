/*
 * Takes an audio provider through a whole generation in the browser, with `fetch` answered from a
 * small table. `speak` gets the response for the clip and gives back the provider's output, which
 * the tests check for its length, its picture and its failure.
 */
import type { AudioOutput, ChainOptions } from 'ai-plugins/core'
import { sineToneWav } from 'ai-plugins/core/run/dry-run/sineToneWav'
import type { EditorObject } from 'editor-kit/ui/editor-context'
import { expect, onTestFinished, test, vi } from 'vitest'
import { GatewayProvider } from '.'

/** Lets the gateway answer with a clip, and gives what the provider makes of it. */
async function speak(clip: Response): Promise<AudioOutput> {
  // The address `clip` is the key under which the table holds the sound, so the provider's second
  // request finds it.
  const completed = 'event: generation.completed\ndata: {"output":[{"url":"clip","type":"audio_url"}]}\n'
  const answers: Readonly<Record<string, Response>> = { clip, 'gateway:/v1/responses': new Response(completed) }
  vi.spyOn(window, 'fetch').mockImplementation(async (address) => answers[String(address)] ?? Response.json({}))
  onTestFinished(() => void vi.restoreAllMocks())
  const trelvo = { actions: { run: async () => 'a token' } } as unknown as EditorObject
  const provider = await GatewayProvider('m', { gatewayUrl: 'gateway:' })({ trelvo })
  return (await provider.output.generate({ prompt: 'Hello' }, {} as ChainOptions)) as AudioOutput
}

test('a clip comes with its length and a picture of its sound', async () => {
  // The tone is fetched before `speak` replaces `fetch`, as arguments are evaluated first.
  const { url, duration, thumbnailUrl } = await speak(await fetch(sineToneWav(220, 2)))
  expect([url, duration]).toEqual(['clip', 2])
  const picture = new Image()
  picture.src = thumbnailUrl!
  await picture.decode()
  expect([picture.width, picture.height]).toEqual([512, 128])
  const context = new OffscreenCanvas(512, 128).getContext('2d')!
  context.drawImage(picture, 0, 0)
  // Two seconds fill the whole width.
  for (const x of [2, 255, 509]) {
    const column = context.getImageData(x, 0, 1, 128).data
    // Every fourth byte is the opacity, and the background is transparent, so this counts drawn
    // pixels.
    expect(column.filter((value, index) => index % 4 === 3 && value > 0).length).toBeGreaterThan(20)
  }
})

test('a clip that isn’t there fails', async () => {
  await expect(speak(new Response('', { status: 404 }))).rejects.toThrow('Failed to fetch audio: 404')
})
