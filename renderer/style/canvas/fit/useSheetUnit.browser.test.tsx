import { show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { useStyleFonts } from '../../document/useStyleFonts'
import { sampleStyle } from '../../testing/sampleStyle'
import { StyleCanvas } from '../StyleCanvas'

/** Wide letters, as soon as they are there. */
const measure = () => ([...document.fonts].some(({ family }) => family.includes('style-s-display')) ? 9 : 0.1)

function Sheet() {
  useStyleFonts('s', sampleStyle.fonts)
  const rest = { extracting: false, relations: true, selection: null, onSelect: () => {}, measure }
  return <StyleCanvas kitId="s" canvas={sampleStyle} scheme="light" {...rest} />
}

test('the sheet fits its headline anew when the style’s typeface has come', async () => {
  const address = new URL('/assets/ui/fonts/InterVariable.woff2', document.baseURI)
  const Served = class extends FontFace {
    constructor(family: string) {
      super(family, `url(${address})`)
    }
    /** Later than the window's own typefaces, whose coming is told anyway. */
    override async load() {
      await vi.waitFor(() => expect(document.fonts.status).toBe('loaded'), { interval: 200 })
      return super.load()
    }
  }
  vi.stubGlobal('FontFace', Served)
  show(<Sheet />)
  await expect.element(page.getByText('Shown at 50%')).toBeVisible()
  vi.unstubAllGlobals()
})
