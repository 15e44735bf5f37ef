/*
 * Brings saved scenes, loose blocks and templates into the running engine, from a text, an address
 * or an archive. Three builders each join a name with a reader: the task reads first, checks the
 * signal, and only then makes blocks. A cancelled or failed read therefore never reaches the step
 * that replaces a scene or its pages. Scenes go through `showScene`, templates through
 * `applyTemplate`, and loose blocks are copied and answered by id. A command beside these does the
 * copying within the call.
 */
import type { BlockId, Completion, FileOperations, LoadProgress, NativeVector } from 'editor-kit/module'
import { appendChild, type Block, destroy } from '../document'
import type { Engine } from '../Engine'
import { centerOf } from '../geometry'
import { Failure } from '../native/Failure'
import { resizeContentAware } from '../placement'
import { checkScene, makeCopies, makeScene, type ReadText, readText } from '../scene-form'
import { pagesOf, replaceScene } from '../scenes'
import { designType, noBlock } from '../schema'
import { takeFiles } from './addresses'
import { readSource } from './readSource'

/**
 * The prefixes pick the keys, so a new operation in `FileOperations` that starts with one of them
 * must be added to the returned object before this compiles.
 */
type LoadOperations = Pick<
  FileOperations,
  Extract<keyof FileOperations, `loadScene${string}` | `loadBlocks${string}` | `applyTemplate${string}`>
>

interface LoadedElement {
  readonly elementsContent: string
  readonly setHidden?: boolean
}

type Read = (source: string, onProgress?: LoadProgress) => Promise<ReadText>

export function loadOperations(engine: Engine): LoadOperations {
  const { answers, blocks, commands, tasks } = engine
  // Takes the source as the content itself and never as an address; it also has no use for
  // `onProgress`.
  const fromText: Read = (text) => takeFiles(engine, readText(text))
  const fromAnywhere: Read = (source, onProgress) => readSource(engine, source, onProgress)

  const loadScene =
    (name: string, read: Read) =>
    (source: string, done: Completion<BlockId>, overrides: boolean, waits: boolean, onProgress?: LoadProgress) =>
      tasks.start(name, done, async (signal) => {
        // Progress starts at 0, and reading from an address covers the range up to 90: half of the
        // bytes give 45. The 100 is kept for the end, after the optional wait. A source that is
        // itself a text reports nothing in between.
        onProgress?.(0)
        const content = await read(source, onProgress)
        // The last check of the signal. From here the scene is replaced without a pause, and a
        // cancel during the wait below does not bring the former scene back.
        signal.throwIfAborted()
        const scene = showScene(engine, content, overrides)
        // The scene is already in place while this waits. Without `waits` the task may end before
        // the resources are there.
        if (waits) await engine.resourcesReady(scene)
        onProgress?.(100)
        return scene.id
      })
  const loadBlocks = (name: string, read: Read) => (source: string, done: Completion<NativeVector<BlockId>>) =>
    tasks.start(name, done, async (signal) => {
      const content = await read(source)
      signal.throwIfAborted()
      // The copies are not appended to a parent here, so the caller places them by the ids it
      // gets.
      const ids = makeCopies(blocks, content).map(({ block }) => block.id)
      return answers.list(name, ids)
    })
  const fillFromTemplate = (name: string, read: Read) => (source: string, done: Completion) =>
    tasks.start(name, done, async (signal) => {
      const content = await read(source)
      signal.throwIfAborted()
      applyTemplate(engine, content)
    })

  // Answers within the call, as commands must, so it uses `readText` directly instead of the
  // readers above, which have to be awaited.
  commands.add({
    'ozm/loadElements': ({ elementsContent, setHidden = false }: LoadedElement) =>
      makeCopies(blocks, readText(elementsContent)).map(({ block, savedId, savedParent }) => {
        // Written over the saved value after copying. Without `setHidden` the saved visibility
        // stays.
        if (setHidden) blocks.write(block, 'visible', false)
        // The new id stands beside the saved ids of the block and its parent, so the caller can
        // match the copies to the structure they were saved in.
        return { id: block.id, sourceId: savedId, sourceParent: savedParent }
      }),
  })

  return {
    loadScene: loadScene('loadScene', fromAnywhere),
    loadSceneFromString: loadScene('loadSceneFromString', fromText),
    loadSceneFromURL: loadScene('loadSceneFromURL', fromAnywhere),
    loadSceneFromArchiveURL: loadScene('loadSceneFromArchiveURL', fromAnywhere),
    loadBlocksFromString: loadBlocks('loadBlocksFromString', fromText),
    loadBlocksFromURL: loadBlocks('loadBlocksFromURL', fromAnywhere),
    loadBlocksFromArchiveURL: loadBlocks('loadBlocksFromArchiveURL', fromAnywhere),
    applyTemplateFromString: fillFromTemplate('applyTemplateFromString', fromText),
    applyTemplateFromURL: fillFromTemplate('applyTemplateFromURL', fromAnywhere),
  }
}

/** The read scene takes the place of the present one, which until now was untouched. */
export function showScene(engine: Engine, read: ReadText, overridesSettings: boolean): Block {
  const { blocks, settings } = engine
  // Must come before `replaceScene`: content that is refused here leaves the present scene
  // standing.
  checkScene(read)
  const scene = replaceScene(engine, () => {
    const made = makeScene(blocks, read)
    appendChild(blocks, made, blocks.create(designType('camera')))
    // Only the first page decides the view, centred at zoom level 1. A scene without pages sets no
    // view.
    const [page] = pagesOf(engine, made)
    if (page) engine.showView({ ...centerOf(engine.geometry.globalBox(page)), zoomLevel: 1 })
    return made
  })
  if (overridesSettings) settings.takeOver(read.scene?.settings ?? {})
  return scene
}

/** Units and page sizes stay as they are; the template's pages are fitted to them. */
export function applyTemplate(engine: Engine, read: ReadText): void {
  const { blocks, geometry, scene } = engine
  if (!scene) throw new Failure('There is no scene that the template could be applied to.')
  const [template] = makeCopies(blocks, read)
  if (!template) throw new Failure('The template is empty.')
  // Collected before any template page is appended, so this list holds former pages only and can
  // be destroyed as a whole at the end.
  const pages = pagesOf(engine, scene)
  // A template that is not a scene counts as a single page.
  const incoming = template.block.type.name === 'scene' ? pagesOf(engine, template.block) : [template.block]
  const last = pages.at(-1)
  incoming.forEach((page, index) => {
    const former = pages[index]
    // Pages are matched by index, and surplus ones borrow from the last. With two former pages and
    // three incoming, the third takes size and parent from the second but keeps its own position.
    // Without former pages, size stays and the scene becomes the parent.
    const size = former ?? last
    if (size) resizeContentAware(engine, page, geometry.size(size))
    const parent = blocks.get((former ?? last)?.values.parent ?? noBlock) ?? scene
    appendChild(blocks, parent, page)
    if (!former) return
    blocks.write(page, 'x', former.values.x)
    blocks.write(page, 'y', former.values.y)
  })
  // Only now, because the loop still reads size, parent and position from the former pages. Those
  // beyond the template's count go too.
  for (const page of pages) destroy(blocks, page)
  // Its pages have moved to the present scene by now, so only the emptied scene of the template
  // goes.
  if (template.block.type.name === 'scene') destroy(blocks, template.block)
}
