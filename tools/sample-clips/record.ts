import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { chromium } from 'playwright'
import { bundleScript } from '../bundle-script'
import { requireChromium } from '../chromium'
import { projectRoot } from '../typescript/areas.mjs'

// Makes the film that is shown where no model is asked for one, and in tests: npm run script -- tools/sample-clips/record.ts

declare function drawClip(width: number, height: number): Promise<string>

const browser = await chromium.launch({ executablePath: requireChromium() })
const page = await browser.newPage()
// Encoders are there for pages of this computer only.
await page.route('**/*', (route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }))
await page.goto('http://localhost/')
const script = await bundleScript('tools/sample-clips/drawClip.ts')
await page.addScriptTag({ content: new TextDecoder().decode(script) })
const clip = await page.evaluate(() => drawClip(640, 360))
await writeFile(join(projectRoot, 'platform/content/samples/clips/wide.mp4'), Buffer.from(clip, 'base64'))
await browser.close()
