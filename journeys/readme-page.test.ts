/*
 * Builds a page from nothing but the kit and the README's own examples, and uses it in a plain
 * browser without the studio. No server runs: a route answers for localhost from the folder the
 * kit was written to and collects what isn't found there. A second route stands in for the service
 * that paints. So the test fails if the examples stop working or if the page asks for a file that
 * the kit lacks.
 */
import { mkdtemp, readFile, rm, stat } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { requireChromium } from 'tools/chromium'
import { run as writeKit } from 'tools/kit'
import { button } from 'tools/testing/inStudio'
import { projectRoot } from 'tools/typescript/areas.mjs'
import { expect, onTestFinished, test } from 'vitest'

/** What the README shows in a language. */
const shown = (readme: string, language: string) =>
  new RegExp(`^\`\`\`${language}\\n(.*?)^\`\`\``, 'ms').exec(readme)![1]!

test('a page of another project has an editor with what is its own, as the README says', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'brisel-page-'))
  // Registered before the kit is written, so the folder goes away even if a later step fails.
  onTestFinished(() => rm(folder, { recursive: true, force: true }))
  await writeKit([join(folder, 'brisel')])
  const readme = await readFile(join(projectRoot, 'README.md'), 'utf8')
  // The README's script adds a button and an app; these lines give them a place where the test can
  // press them.
  const places = `
    editor.ui.insertOrderComponent({ in: 'zv.zelvan.navigation.bar' }, 'harbour.button')
    editor.ui.insertOrderComponent({ in: 'zv.zelvan.dock' }, 'zv.zelvan.ai.apps.dock')`
  // Only the first closing tag is replaced, so the script goes to the end of the first script
  // element that has one.
  const html = shown(readme, 'html').replace('</script>', `${shown(readme, 'js')}${places}</script>`)

  const browser = await chromium.launch({ executablePath: requireChromium() })
  onTestFinished(() => browser.close())
  const page = await browser.newPage()
  const missing: string[] = []
  await page.route('http://localhost/**', async (route) => {
    const { pathname } = new URL(route.request().url())
    const file = join(folder, pathname)
    if (pathname === '/') await route.fulfill({ body: `<!doctype html>${html}`, contentType: 'text/html' })
    else if (await stat(file).catch(() => undefined)) await route.fulfill({ path: file })
    else {
      // Noted and answered with 404, so that the page carries on and all missing files are
      // reported together at the end.
      missing.push(pathname)
      await route.fulfill({ status: 404 })
    }
  })
  const picture = '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="6"/>'
  // The picture comes from another origin than the page, so the browser lets scripts read it only
  // with this header.
  await page.route('https://painter.example/**', (route) =>
    route.fulfill({ body: picture, contentType: 'image/svg+xml', headers: { 'access-control-allow-origin': '*' } }),
  )
  await page.goto('http://localhost/')
  await page.getByRole('button', { name: 'The harbour' }).click()
  await page.getByText('It is 12 m deep.').waitFor()
  await button(page, 'AI').click()
  await page.getByLabel('What to paint').fill('A boat')
  await button(page, 'Generate').click()
  // Undo can be pressed only once there is a change, so the painted picture has come into the
  // design.
  await page.getByRole('button', { name: 'Undo' }).and(page.locator(':enabled')).waitFor()
  // Browsers ask for the icon on their own, whatever the page contains.
  expect(missing.filter((path) => path !== '/favicon.ico')).toEqual([])
})
