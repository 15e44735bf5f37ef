/*
 * Checks in a browser that the sample pictures of three setups become data URLs that decode.
 */
import { expect, onTestFinished, test } from 'vitest'
import { setupOf } from '../setups/setupOf'
import { inlineLocalEditorAssets, localAssetUrl } from './localEditorAssets'

test('the pictures that furnish a new design lie beside the page', async () => {
  // Both functions resolve names against document.baseURI, so this makes them start at the
  // server's root and not at the test page's own path.
  const base = document.head.appendChild(document.createElement('base'))
  base.href = '/'
  onTestFinished(() => base.remove())
  for (const setup of ['filmstrip', 'store-listing', 'product-mockup'] as const)
    await inlineLocalEditorAssets(setupOf({ setup }).sampleFiles)
  for (const name of ['sample-leaf.svg', 'mockup-dark.svg', 'apparel/cyan_back.png']) {
    const picture = new Image()
    picture.src = localAssetUrl(name)
    expect(picture.src).toMatch(/^data:image/)
    // Rejects for a broken picture; the natural width is known only after loading.
    await picture.decode()
    expect(picture.naturalWidth).toBeGreaterThan(800)
  }
})
