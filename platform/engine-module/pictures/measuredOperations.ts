/*
 * Carries out the engine operations that must know the size of a picture or video before they can
 * write anything. Each runs as a task: it measures the file first, stops if it was aborted
 * meanwhile, and only then changes blocks. The two for source sets append an entry to a fill, and
 * the two for scenes build a scene with one page as large as the medium.
 */
import type { NativeEngine } from 'editor-kit/module'
import { newBlock } from '../blocks'
import { appendChild, attach, type Block, childrenOf } from '../document'
import type { Engine } from '../Engine'
import type { Size } from '../geometry'
import { sizeOfMedium } from '../media/medium/Medium'
import { Failure } from '../native/Failure'
import { keptValue } from '../properties'
import { newScene } from '../scenes'

type MeasuredOperations = Pick<
  NativeEngine,
  'addImageFileURIToSourceSet' | 'addVideoFileURIToSourceSet' | 'createSceneFromImage' | 'createSceneFromVideo'
>

/** What needs to know how large a picture or a video is. */
export function measuredOperations(engine: Engine): MeasuredOperations {
  const { blocks, media, pictures, tasks } = engine
  // Shared by both video operations. A medium without a picture size is refused, since neither a
  // source nor a page could be made from it.
  const measureVideo = async (uri: string) => {
    const medium = await media.need(uri)
    const size = sizeOfMedium(medium)
    if (!size) throw new Failure('This file has sound, but no pictures.')
    return { ...size, duration: medium.duration }
  }
  return {
    addImageFileURIToSourceSet: (id, path, uri, done) =>
      tasks.start('addImageFileURIToSourceSet', done, async (signal) => {
        if (path !== 'fill/image/sourceSet') throw new Failure(`"${path}" holds no set of pictures.`)
        const { width, height } = await pictures.measure(uri)
        // Measuring takes time, and the task may have been aborted in between. Nothing has been
        // written up to here.
        signal.throwIfAborted()
        // Looked up after the waiting, not before: the block may be gone by now, and its set may
        // have grown through another call whose entry must not be lost.
        const fill = blocks.need(id)
        blocks.write(fill, path, [...fill.values[path], { uri, width, height }])
      }),
    addVideoFileURIToSourceSet: (id, path, uri, done) =>
      tasks.start('addVideoFileURIToSourceSet', done, async (signal) => {
        if (path !== 'fill/video/sourceSet') throw new Failure(`"${path}" holds no set of videos.`)
        const { width, height } = await measureVideo(uri)
        signal.throwIfAborted()
        const fill = blocks.need(id)
        blocks.write(fill, path, [...fill.values[path], { uri, width, height }])
      }),
    createSceneFromImage: (url, dpi, scaleFactor, layout, spacing, inScreenSpace, done) =>
      tasks.start('createSceneFromImage', done, async (signal) => {
        const picture = await pictures.measure(url)
        signal.throwIfAborted()
        // Worked out before newScene is called, so that an error here leaves no half-made scene
        // behind. A dpi of 0 leaves the scene's own value alone, and a scale of 0 counts as 1,
        // which also keeps the division below from going wrong.
        const kept = {
          dpi: dpi ? keptValue('scene/dpi', dpi) : undefined,
          scale: keptValue('scene/pixelScaleFactor', scaleFactor || 1),
          spacing: keptValue('stack/spacing', spacing),
          inScreenSpace: keptValue('stack/spacingInScreenspace', inScreenSpace),
        }
        const scene = newScene(engine, layout, 'Pixel', 'Point', (scene) => {
          if (kept.dpi) blocks.write(scene, 'scene/dpi', kept.dpi)
          blocks.write(scene, 'scene/pixelScaleFactor', kept.scale)
          // Depends on the layout. Without a stack the spacing is not used, and the page goes
          // straight into the scene.
          const stack = childrenOf(blocks, scene).find(({ type }) => type.name === 'stack')
          if (stack) {
            blocks.write(stack, 'stack/spacing', kept.spacing)
            blocks.write(stack, 'stack/spacingInScreenspace', kept.inScreenSpace)
          }
          // A picture 200 pixels wide gives a page 100 wide at a scale of 2.
          const size = { width: picture.width / kept.scale, height: picture.height / kept.scale }
          appendChild(blocks, stack ?? scene, pageWith(engine, 'fill/image/imageFileURI', url, size))
        })
        return scene.id
      }),
    createSceneFromVideo: (url, done) =>
      tasks.start('createSceneFromVideo', done, async (signal) => {
        const video = await measureVideo(url)
        signal.throwIfAborted()
        const scene = newScene(engine, 'Free', 'Pixel', 'Point', (scene) => {
          blocks.write(scene, 'scene/mode', 'Video')
          const page = pageWith(engine, 'fill/video/fileURI', url, video)
          // The page plays for as long as the video lasts.
          blocks.write(page, 'playback/duration', video.duration)
          appendChild(blocks, scene, page)
        })
        return scene.id
      }),
  }
}

/** Filled with a picture or a video. */
function pageWith(
  engine: Engine,
  address: 'fill/image/imageFileURI' | 'fill/video/fileURI',
  uri: string,
  { width, height }: Size,
): Block {
  const { blocks } = engine
  const page = newBlock(engine, 'page')
  // Remembered before the new fill takes its place, so that it can be removed afterwards and
  // doesn't stay behind without an owner.
  const former = blocks.get(page.values.fill)
  const fill = newBlock(engine, address === 'fill/video/fileURI' ? 'video' : 'image', 'fill')
  blocks.write(fill, address, uri)
  attach(blocks, page, 'fill', fill)
  if (former) blocks.remove(former)
  // Rounded to the nearest number that 32 bits can hold, which matters for sizes such as 100 / 3.
  blocks.write(page, 'width', Math.fround(width))
  blocks.write(page, 'height', Math.fround(height))
  return page
}
