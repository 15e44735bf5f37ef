/*
 * Tests the preview loader with services passed in, so neither the network nor the document's
 * fonts are touched. One test holds fetches open by hand to watch the queue and the cache, the
 * other looks at the address asked for and the face registered.
 */
import { fontService } from 'renderer/rules'
import { expect, test, vi } from 'vitest'
import { type FontFaceRecord, fontPreviewLoader } from './fontPreview'

const file = `https://${fontService.fileHost}/a.woff2`

test('four previews load at a time, each only once, even when it fails', async () => {
  const pending: ((styleSheet: string | null) => void)[] = []
  const fetchText = vi.fn(() => new Promise<string | null>((resolve) => pending.push(resolve)))
  const preview = fontPreviewLoader({ fetchText, registerFace: async () => {} })
  const previews = ['A', 'B', 'C', 'D', 'E', 'F'].map((family) => preview(family))
  expect(fetchText).toHaveBeenCalledTimes(4)

  // The null settles B as null and hands its place to E, so the calls go from 4 to 5 while F still
  // waits.
  pending[1]!(null)
  expect(await previews[1]).toBeNull()
  await vi.waitFor(() => expect(fetchText).toHaveBeenCalledTimes(5))
  expect(preview('B')).toBe(previews[1])
  pending[0]!(`src: url(${file})`)
  expect(await previews[0]).toMatch(/^ik-preview A 400 \d+$/)
})

test('only the letters are asked for, and only the service’s own files are taken', async () => {
  const asked: string[] = []
  const faces: FontFaceRecord[] = []
  const load = (styleSheet: string) =>
    fontPreviewLoader({
      fetchText: async (url) => {
        asked.push(url)
        return styleSheet
      },
      registerFace: async (face) => void faces.push(face),
    })(' DM  Sans ', 700, true, 'A&B')

  // The first address has another host and the second is plain http. The third is taken despite
  // the quotes and blanks around it.
  expect(
    await load(`url(https://elsewhere.test/x.woff2) url(http://${fontService.fileHost}/x) url( "${file}" )`),
  ).toBeTruthy()
  expect(faces).toMatchObject([{ url: file, weight: 700, italic: true }])
  expect(asked).toEqual([`${fontService.styleSheets}?family=DM+Sans:ital,wght@1,700&text=A%26B`])
  // The host has to be equal; beginning with the right name is not enough.
  expect(await load(`url(https://${fontService.fileHost}.elsewhere.test/x.woff2)`)).toBeNull()
})
