/*
 * Drives the start-up script in a real browser against a host that runs on this machine. One
 * browser serves all tests, while each test opens its own page and goes through `window.brisel` as
 * the product's window would. Code inside `page.evaluate` runs in that page: it sees nothing of
 * the test's own variables, so values go in as arguments and come back as plain data. Where a
 * person would choose files, the tests replace `HTMLInputElement.prototype.click`.
 */
import { type Browser, chromium } from 'playwright'
import type { Snapshot } from 'renderer/bridge'
import { fontService } from 'renderer/rules'
import { bundleStartUpScript } from 'tools/build'
import { findChromium } from 'tools/chromium'
import { afterAll, beforeAll, expect, test } from 'vitest'
import { type HostSettings, startHost } from '..'
import { emptyPages, startTestHost, testFolder } from '../testing/testHost'

let browser: Browser
beforeAll(async () => {
  browser = await chromium.launch({ executablePath: findChromium() })
})
afterAll(() => browser.close())

/**
 * Adds two things to the empty pages: the freshly bundled start-up script, and a small worker
 * script that fetches the address it is sent and posts the text back.
 */
async function pagesWithScript(): Promise<HostSettings['pages']> {
  const script = await bundleStartUpScript()
  return {
    ...emptyPages,
    async file({ url }, response) {
      // The result tells whether this function has answered, so other addresses must give false
      // before anything is written.
      if (url !== '/reader.js') return false
      const reader = 'onmessage = async ({ data }) => postMessage(await (await fetch(data)).text())'
      response.writeHead(200, { 'Content-Type': 'text/javascript' }).end(reader)
      return true
    },
    startUpScript: async () => script,
  }
}

/**
 * Lives on the page's window, where the first test puts it, so that a later `evaluate` still finds
 * what the subscription gathered.
 */
declare const seen: Snapshot[]

test('a window finds its way back to a restarted host without reloading', async () => {
  // Both hosts get the same data folder, which is how the second one knows the design that was
  // made with the first.
  const settings = { dataFolder: await testFolder(), speed: 0, profile: 'new', pages: await pagesWithScript() } as const
  const first = await startHost({ ...settings, port: 0 })
  const page = await browser.newPage()
  await page.goto(first.address)
  const id = await page.evaluate(async () => {
    Object.assign(window, { seen: [] })
    window.brisel!.subscribe((snapshot) => seen.push(snapshot as Snapshot))
    const design = await window.brisel!.invoke('create', { title: 'Unsaved work' })
    return (design as { id: string }).id
  })

  const waiting = page.evaluate(async () => {
    // A chooser that nobody answers keeps the request open until the host goes.
    HTMLInputElement.prototype.click = () => {}
    // Caught within the page, so the failure comes back as text and is not an unhandled rejection
    // while the test closes the host.
    return window.brisel!.invoke('attachments', { operation: 'choose' }).catch((error: Error) => error.message)
  })
  // Leaves the request time to reach the host and come back as an open chooser. Closed sooner, the
  // host might go before there is anything to interrupt.
  await page.waitForTimeout(200)
  await first.close()
  expect(await waiting).toBe('Brisel is not running. Start it again, then reload this window.')
  // Begun while no host runs and not awaited here: the file and the request have to wait in the
  // page until the next host is there.
  const handed = page.evaluate((id) => {
    const [resource] = window.brisel!.filePaths([new File(['<svg/>'], 'drawing.svg')])
    return window.brisel!.invoke('persistSceneResource', { id, resource })
  }, id)

  // Port 0 let the system pick a free port. The second host must take that same one, because the
  // open page knows no other address.
  const second = await startTestHost({ ...settings, port: Number(new URL(first.address).port) })
  expect(second.token).not.toBe(first.token)
  expect(await handed).toMatch(/^workspace:.*svg$/)
  // The subscription was made once, with the first host. More snapshots after a change show that
  // the window renewed it by itself, and the title shows that the stored design came along.
  const pushes = await page.evaluate(async () => {
    const before = seen.length
    await window.brisel!.invoke('preferences', { theme: 'dark' })
    return {
      more: seen.length > before,
      titles: seen.at(-1)!.documents.map((design) => design.title),
      theme: seen.at(-1)!.preferences.theme,
    }
  })
  expect(pushes).toEqual({ more: true, titles: ['Unsaved work'], theme: 'dark' })
  await page.close()
})

// Takes one picture through property, attribute, shadow tree, style, fetch and worker, and a font
// through `FontFace`. Image sources must still read as the product address, whereas backgrounds
// may show the mapped one.
test('product addresses reach the host by every door, and read back as they were written', async () => {
  const { address } = await startTestHost({ profile: 'ready', pages: await pagesWithScript() })
  const page = await browser.newPage()
  await page.goto(address)
  const outcome = await page.evaluate(async () => {
    const { brands } = (await window.brisel!.invoke('snapshot')) as Snapshot
    const { id, logo } = brands!.find((style) => style.name === 'Tidewater')!
    const picture = `brisel://brand/${id}/${logo!.file}`
    const byProperty = new Image()
    byProperty.src = picture
    const byAttribute = document.createElement('img')
    byAttribute.setAttribute('src', picture)
    const font = new FontFace('Sample', `url("brisel://brand/${id}/fonts/dm-sans-400.ttf")`)
    const host = document.body.appendChild(document.createElement('div'))
    const styled = host.attachShadow({ mode: 'open' }).appendChild(document.createElement('div'))
    styled.style.backgroundImage = `url("${picture}")`
    // Gets its background while outside the document and is read in the same breath as it is
    // attached, so the address has to be replaced by then, not a moment later.
    const measured = document.createElement('div')
    measured.style.backgroundImage = `url("${picture}")`
    const atOnce = document.body.appendChild(measured).style.backgroundImage
    // These reject if an address did not lead to a real picture or font, so reaching the next line
    // is a check in itself.
    await Promise.all([byProperty.decode(), byAttribute.decode(), font.load()])
    // The worker fetches the product address itself, which works only if its own `fetch` was
    // replaced before its script ran.
    const worker = new Worker('reader.js')
    worker.postMessage(picture)
    const { data } = await new Promise<MessageEvent<string>>((resolve) => {
      worker.onmessage = resolve
    })
    worker.terminate()
    return {
      fetched: (await (await fetch(picture)).text()).slice(0, 4),
      fetchedByWorker: data.slice(0, 4),
      missing: (await fetch('brisel://tile/none/none/none.png')).status,
      unresolved: (await fetch('workspace://assets/none.png')).status,
      reads: [byProperty.src === picture, byAttribute.getAttribute('src') === picture],
      backgrounds: [atOnce, styled.style.backgroundImage].map((image) => image.includes('brisel://')),
      inked: (await (await fetch(`${picture}?ink=ff0000`)).text()).includes('#17616b'),
    }
  })
  expect(outcome).toEqual({
    fetched: '<svg',
    fetchedByWorker: '<svg',
    missing: 404,
    unresolved: 404,
    reads: [true, true],
    backgrounds: [false, false],
    inked: false,
  })
  await page.close()
})

test('the web font service gives the faces that are there, and no others', async () => {
  const { address } = await startTestHost({ pages: await pagesWithScript() })
  const page = await browser.newPage()
  await page.goto(address)
  // The address of the service is handed in, as the page can't reach the test's imports.
  const faces = await page.evaluate(async (styleSheets) => {
    const preview = async (family: string) => {
      const response = await fetch(`${styleSheets}?family=${family}&text=Ab`)
      // Takes the first https font file that the style sheet names. Without one `url` stays
      // undefined and the status is returned, which is how the unknown family ends as 404.
      const [, url] = /url\((https:[^)]+)\)/.exec(await response.text()) ?? []
      return response.ok && url ? (await new FontFace('preview', `url(${url})`).load()).status : response.status
    }
    return Promise.all(
      ['DM+Sans:ital,wght@1,600', 'Inter:ital,wght@0,400', 'Brand+Grotesk:ital,wght@0,400'].map(preview),
    )
  }, fontService.styleSheets)
  expect(faces).toEqual(['loaded', 'loaded', 404])
  await page.close()
})

test('a file that the person hands over is there when its path is used', async () => {
  const { address } = await startTestHost({ pages: await pagesWithScript() })
  const page = await browser.newPage()
  await page.goto(address)
  // As long as a name can be.
  const name = `my ${'notes'.repeat(49)}.txt`
  // The name has 3 + 5 × 49 + 4 = 252 characters, close to the 255 that common file systems take,
  // so a host that lengthened it would soon fail.
  const outcome = await page.evaluate(async (name) => {
    const bridge = window.brisel!
    const { id } = (await bridge.invoke('create', { title: 'With notes' })) as { id: string }
    const [path] = bridge.filePaths([new File(['first\nsecond'], name)])
    const rows = (await bridge.invoke('attachments', { id, operation: 'add', paths: [path] })) as { id: string }[]
    const preview = await bridge.invoke('attachmentPreview', { id, attachmentId: rows[0]!.id, ext: 'txt' })
    // A path that the window did not hand over is refused, and the message names its last part
    // alone.
    const outside = await bridge
      .invoke('attachments', { id, operation: 'add', paths: ['/etc/hostname'] })
      .catch((error: Error) => error.message)
    return { name: path!.split('/').at(-1), rows, preview, outside }
  }, name)
  expect(outcome).toMatchObject({
    name,
    rows: [{ name, ext: 'txt', kind: 'file', intent: 'reference', readable: true }],
    preview: { kind: 'text', lines: ['first', 'second'] },
    outside: "hostname can't be read.",
  })
  await page.close()
})

test('a chosen folder is there with all its files before anybody reads it', async () => {
  const { address } = await startTestHost({ pages: await pagesWithScript() })
  const page = await browser.newPage()
  await page.goto(address)
  const rows = await page.evaluate(async () => {
    const files = ['colors.css', 'photo.png'].map((name) => {
      // Two files of 4 MB each take a while to send, so a host that read the folder too early
      // would count fewer than two.
      const file = new File([new Uint8Array(4e6)], name)
      // A file made by a script has an empty `webkitRelativePath`, and plain assignment can't
      // change it.
      return Object.defineProperty(file, 'webkitRelativePath', { value: `brand/${name}` })
    })
    // Answers the chooser at once with these files. It relies on `onchange` being set before
    // `click` is called.
    HTMLInputElement.prototype.click = function (this: HTMLInputElement) {
      Object.defineProperty(this, 'files', { value: files })
      this.onchange?.(new Event('change'))
    }
    const { id } = (await window.brisel!.invoke('create', { title: 'Poster' })) as { id: string }
    const [row] = (await window.brisel!.invoke('attachments', { id, operation: 'addFolder' })) as { file: string }[]
    return window.brisel!.invoke('attachmentPreview', { path: row!.file })
  })
  expect(rows).toMatchObject({ kind: 'folder', count: 2 })
  await page.close()
})
