/*
 * Checks that saving and loading lose nothing, by building a varied scene in one engine and
 * reading its text into a second. Both are then compared by identifiers, names, metadata, children
 * and exported pictures, and the second must write the very same text again. At the end both
 * engines are deleted, so nothing may use them afterwards.
 */
import { expect, test } from 'vitest'
import { exportPicture, loadScene, saveScene, startEngine, type TestEngine } from './testing/startEngine'

/** Two pages with one shape of each kind, each with another fill and stroke. */
function buildScene({ run }: TestEngine): void {
  const scene = run.createScene('VerticalStack')
  // Defined before the pages, whose fills refer to it by name below.
  run.setSpotColorRGB('Brand', 0.9, 0.1, 0.4)
  const shapes = ['rect', 'ellipse', 'star', 'polygon', 'line', 'vector_path']
  const fills = ['color', 'gradient/linear', 'gradient/radial', 'gradient/conical']
  const styles = ['Solid', 'Dashed', 'DashedRound', 'LongDashed', 'Dotted'] as const
  for (const name of ['First', 'Second']) {
    const page = run.create('page')
    run.setName(page, name)
    run.setMetadata(page, 'purpose', name.toLowerCase())
    run.setSize(page, 320, 240, undefined, false)
    run.appendChild(scene, page)
    shapes.forEach((type, index) => {
      const block = run.create('graphic')
      const shape = run.createShape(type)
      // Four fills and five stroke styles run round at different lengths: the line, at index 4,
      // gets a plain colour again but a dotted stroke.
      const fill = run.createFill(fills[index % fills.length]!)
      run.setShape(block, shape)
      run.setFill(block, fill)
      run.appendChild(page, block)
      run.setPositionX(block, 10 + index * 45.7)
      run.setPositionY(block, 20 + index * 25.3)
      run.setSize(block, 80, 60, undefined, false)
      // Only the second page turns its shapes, by 0 to 1, so both upright and turned blocks are
      // compared.
      run.setRotation(block, name === 'First' ? 0 : index / 5)
      run.setStrokeEnabled(block, true)
      run.setStrokeStyle(block, styles[index % styles.length]!)
      run.setOpacity(block, 1 - index / 20)
      if (type === 'vector_path') run.setString(shape, 'shape/vector_path/path', 'M0 0 L100 50 L0 100 Z')
      if (type === 'rect') run.setFloat(shape, 'shape/rect/cornerRadiusTL', 12.5)
    })
    run.setColorSpot(run.getFill(page), 'fill/color/value', 'Brand', 0.2)
  }
}

test('a scene that was saved looks and reads the same in another engine', async () => {
  const engine = await startEngine()
  buildScene(engine)
  const second = await startEngine()
  const text = await saveScene(engine)
  await loadScene(second, text)

  const pages = engine.run.getPages()
  expect(pages).toHaveLength(2)
  expect(second.run.getPages()).toEqual(pages)
  for (const page of pages) {
    expect(second.run.getUUID(page)).toBe(engine.run.getUUID(page))
    expect(second.run.getName(page)).toBe(engine.run.getName(page))
    expect(second.run.getMetadata(page, 'purpose')).toBe(engine.run.getMetadata(page, 'purpose'))
    expect(second.run.getChildren(page)).toEqual(engine.run.getChildren(page))
    const [picture, same] = await Promise.all([exportPicture(engine.native, page), exportPicture(second.native, page)])
    // Two empty pictures would be equal as well. The size shows that something was drawn.
    expect(picture.length).toBeGreaterThan(2000)
    expect(Buffer.compare(picture, same)).toBe(0)
  }
  expect(await saveScene(second)).toBe(text)
  for (const { native, undeleted } of [engine, second]) {
    // Asked before the deletion: neither engine may still hold objects that the exports should
    // have released.
    expect(undeleted()).toEqual({})
    native.delete()
    expect(native.isDeleted()).toBe(true)
    expect(() => native.findAll()).toThrow('This engine has been deleted.')
  }
})
