import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { clipFiles } from 'platform/host/samples/clips'
import { chromium } from 'playwright'
import { bundleScript } from '../bundle-script'
import { requireChromium } from '../chromium'
import { projectRoot } from '../typescript/areas.mjs'

// Makes the clips that the scripted agent hands out: npm run script -- tools/sample-clips/record.ts

declare function drawClip(width: number, height: number): Promise<string>

const browser = await chromium.launch({ executablePath: requireChromium() })
const page = await browser.newPage()
// Encoders are there for pages of this computer only.
await page.route('**/*', (route) => route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }))
await page.goto('http://localhost/')
const script = await bundleScript('tools/sample-clips/drawClip.ts')
await page.addScriptTag({ content: new TextDecoder().decode(script) })
for (const { name, width, height } of clipFiles) {
  const clip = await page.evaluate((size) => drawClip(...size), [width, height] as const)
  await writeFile(join(projectRoot, 'platform/host/samples/clips', name), Buffer.from(clip, 'base64'))
}
await browser.close()
