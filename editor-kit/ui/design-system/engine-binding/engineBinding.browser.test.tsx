/*
 * Checks in a browser, with a real engine, that a wrapped component follows just the values it
 * reads.
 */
import { sharedEngine, showPart } from 'editor-kit/ui/testing'
import { expect, test } from 'vitest'
import { withEngine } from '.'

test('a part renders again when an engine value that it read changes, and at no other change', async () => {
  const engine = await sharedEngine()
  const { block, scene } = engine
  const page = block.create('page')
  block.appendChild(scene.create(), page)
  let renders = 0
  const Name = withEngine(({ engine }) => {
    renders++
    return <output>{engine?.block.getName(page)}</output>
  })
  const { target } = await showPart(<Name />, { engine })
  const shown = () => target.querySelector('output')?.textContent

  block.setName(page, 'Cover')
  await expect.poll(shown).toBe('Cover')
  // Taken once the first rename is on screen, so that earlier renders don't count.
  const before = renders
  // The component never reads the width, so of this write and the next only the rename may add a
  // render.
  block.setWidth(page, 321)
  block.setName(page, 'Back')
  await expect.poll(shown).toBe('Back')
  expect(renders).toBe(before + 1)
})
