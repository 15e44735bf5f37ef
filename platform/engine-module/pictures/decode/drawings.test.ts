/*
 * Runs drawings through the whole engine and compares two pixels of the exported page with the
 * expected colours. Each case puts its content into a small SVG, uses that as the image fill of a
 * graphic covering the page, and exports raw pixels. Most shapes cover only one half, so a wrong
 * place shows up as well as a wrong colour.
 */
import { expect, test } from 'vitest'
import { exportPicture, startEngine } from '../../testing/startEngine'

/**
 * Starting is slow enough to do once; the cases share this engine and each makes its own scene.
 */
const engine = await startEngine()

/** What is seen in two places of a drawing of 20 × 10, on white: in the middle of its left half and of its right half. */
async function halvesOf(content: string) {
  const { native, run } = engine
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 20 10">${content}</svg>`
  const page = run.create('page')
  run.appendChild(run.createScene('Free'), page)
  run.setSize(page, 200, 100, undefined, false)
  const frame = run.create('graphic')
  const fill = run.createFill('image')
  run.setString(fill, 'fill/image/imageFileURI', `data:image/svg+xml,${encodeURIComponent(drawing)}`)
  run.setShape(frame, run.createShape('rect'))
  run.setFill(frame, fill)
  run.appendChild(page, frame)
  run.setSize(frame, 200, 100, undefined, false)
  const pixels = await exportPicture(native, page, 'application/octet-stream')
  // The page is ten times as large as the drawing, so 50 and 150 are x = 5 and x = 15 in it. A
  // pixel has four bytes, of which the first three are compared: the left one starts at (50 × 200
  // + 50) × 4 = 40200.
  return [50, 150].map((x) => [...pixels.subarray((50 * 200 + x) * 4, (50 * 200 + x) * 4 + 3)].join())
}

/**
 * Green is the CSS colour of that name, which is darker than full green.
 */
const [red, green, blue, white] = ['255,0,0', '0,128,0', '0,0,255', '255,255,255']
const left = 'd="M0 0h10v10H0z"'
const webp = 'data:image/webp;base64,UklGRhwAAABXRUJQVlA4TA8AAAAvAAAAAAcQ0f/+ByKi/wEA'
const inner = btoa(
  `<svg xmlns="http://www.w3.org/2000/svg" width="10" height="10"><path fill="rgb(0 0 255)" ${left}/></svg>`,
)

test.each([
  ['variables', `<style>:root{--a:red} g{--b:var(--a)}</style><g><path fill="var(--b)" ${left}/></g>`, red, white],
  ['a variable that nobody has set', `<path style="fill:red;fill:var(--c,blue)" ${left}/>`, blue, white],
  ['colours of wide screens', `<path style="fill:red;fill:color(display-p3 0 0 1)" ${left}/>`, blue, white],
  ['half a colour', `<path fill="rgb(0 0 255 / 50%)" ${left}/>`, '128,128,255', white],
  ['colours of the future', `<path style="fill:red;fill:unheard-of(1)" ${left}/>`, red, white],
  [
    'a gradient between wide colours',
    '<linearGradient id="g" x1="-.5" x2="1.5"><stop stop-color="color(srgb 1 0 0)"/><stop offset="1" stop-color="color(srgb 0 0 1)"/></linearGradient><path fill="url(#g)" d="M0 0h20v10H0z"/>',
    '169,81,137',
    '111,80,186',
  ],
  [
    'selectors',
    `<style>@media print{path{fill:red}} g>path:first-child{fill:green} .a{&amp; .b{fill:blue}}</style><g class="a"><path ${left}/><path class="b" d="M10 0h10v10H10z"/></g>`,
    green,
    blue,
  ],
  ['a transform in a style', `<path style="fill:red;transform:translate(50%,0px)" ${left}/>`, white, red],
  [
    'one around its own middle',
    `<path style="fill:red;transform:rotate(.5turn);transform-origin:right;transform-box:fill-box" ${left}/>`,
    white,
    red,
  ],
  [
    'a mask of opacity',
    `<mask id="m" style="mask-type:alpha"><path fill="black" ${left}/></mask><path mask="url(#m)" fill="red" d="M0 0h20v10H0z"/>`,
    red,
    white,
  ],
  ['a WebP picture', `<image href="${webp}" width="10" height="10" preserveAspectRatio="none"/>`, blue, white],
  ['a drawing', `<image href="data:image/svg+xml;base64,${inner}" width="10" height="10"/>`, blue, white],
  ['letters of other scripts', '<text font-size="40" x="-10" y="20" fill="red">一</text>', red, red],
])('drawings look as browsers show them: %s', async (_, content, ...expected) => {
  expect(await halvesOf(content)).toEqual(expected)
})
