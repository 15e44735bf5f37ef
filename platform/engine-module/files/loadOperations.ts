import type { FileOperations } from 'editor-kit/module'
import { appendChild, type Block, destroy } from '../document'
import type { Engine } from '../Engine'
import { type SettingKey, settings as settingsTable } from '../editor'
import { centerOf } from '../geometry'
import { Failure } from '../native/Failure'
import { resizeContentAware } from '../placement'
import { isSceneText, makeCopies, makeScene, type ReadText, readText } from '../scene-form'
import { pagesOf, replaceScene } from '../scenes'
import { findBlockType, noBlock } from '../schema'

type LoadOperations = Pick<
  FileOperations,
  Extract<keyof FileOperations, `loadScene${string}` | `loadBlocks${string}` | `applyTemplate${string}`>
>

interface LoadedElement {
  readonly elementsContent: string
  readonly setHidden?: boolean
}

export function loadOperations(engine: Engine): LoadOperations {
  const { answers, blocks, commands, tasks } = engine
  const unreadable = (): never => {
    throw new Failure('This engine cannot fetch scenes yet.')
  }
  const load = async (text: string, overridesSettings: boolean, waitsForResources: boolean) => {
    const scene = showScene(engine, readText(text), overridesSettings)
    if (waitsForResources) await engine.resourcesReady(scene)
    return scene.id
  }

  commands.add({
    'ozm/loadElements': ({ elementsContent, setHidden = false }: LoadedElement) =>
      makeCopies(blocks, readText(elementsContent)).map(({ block, savedId, savedParent }) => {
        if (setHidden) blocks.write(block, 'visible', false)
        return { id: block.id, sourceId: savedId, sourceParent: savedParent }
      }),
  })

  return {
    loadScene: (source, done, overrides, waits) =>
      tasks.start('loadScene', done, () => (isSceneText(source) ? load(source, overrides, waits) : unreadable())),
    loadSceneFromString: (text, done, overrides, waits) =>
      tasks.start('loadSceneFromString', done, () => load(text, overrides, waits)),
    loadSceneFromURL: (_url, done) => tasks.start('loadSceneFromURL', done, unreadable),
    loadSceneFromArchiveURL: (_url, done) => tasks.start('loadSceneFromArchiveURL', done, unreadable),
    loadBlocksFromString: (text, done) =>
      tasks.start('loadBlocksFromString', done, () =>
        answers.list(
          'loadBlocksFromString',
          makeCopies(blocks, readText(text)).map(({ block }) => block.id),
        ),
      ),
    loadBlocksFromURL: (_url, done) => tasks.start('loadBlocksFromURL', done, unreadable),
    loadBlocksFromArchiveURL: (_url, done) => tasks.start('loadBlocksFromArchiveURL', done, unreadable),
    applyTemplateFromString: (text, done) =>
      tasks.start('applyTemplateFromString', done, () => applyTemplate(engine, readText(text))),
    applyTemplateFromURL: (_url, done) => tasks.start('applyTemplateFromURL', done, unreadable),
  }
}

/** The read scene takes the place of the present one, which until now was untouched. */
export function showScene(engine: Engine, read: ReadText, overridesSettings: boolean): Block {
  const { blocks, settings } = engine
  const { blocks: elements, saved } = read.elements
  if (elements[saved.hierarchies[0]?.root ?? -1]?.type.name !== 'scene')
    throw new Failure('The text holds blocks, but no scene.')
  const scene = replaceScene(engine, () => {
    const made = makeScene(blocks, read)
    appendChild(blocks, made, blocks.create(findBlockType('camera')!))
    const [page] = pagesOf(engine, made)
    if (page) engine.showView({ ...centerOf(engine.geometry.globalBox(page)), zoomLevel: 1 })
    return made
  })
  if (overridesSettings)
    for (const [key, value] of Object.entries(read.scene?.settings ?? {}))
      if (Object.hasOwn(settingsTable, key)) settings.set(key as SettingKey, value as never)
  return scene
}

/** Units and page sizes stay as they are; the template's pages are fitted to them. */
function applyTemplate(engine: Engine, read: ReadText): void {
  const { blocks, geometry, scene } = engine
  if (!scene) throw new Failure('There is no scene that the template could be applied to.')
  const [template] = makeCopies(blocks, read)
  if (!template) throw new Failure('The template is empty.')
  const pages = pagesOf(engine, scene)
  const incoming = template.block.type.name === 'scene' ? pagesOf(engine, template.block) : [template.block]
  const last = pages.at(-1)
  incoming.forEach((page, index) => {
    const former = pages[index]
    const size = former ?? last
    if (size) resizeContentAware(engine, page, geometry.size(size))
    const parent = blocks.get((former ?? last)?.values.parent ?? noBlock) ?? scene
    appendChild(blocks, parent, page)
    if (!former) return
    blocks.write(page, 'x', former.values.x)
    blocks.write(page, 'y', former.values.y)
  })
  for (const page of pages) destroy(blocks, page)
  if (template.block.type.name === 'scene') destroy(blocks, template.block)
}
