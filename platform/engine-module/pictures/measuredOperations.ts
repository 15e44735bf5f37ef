import type { NativeEngine } from 'editor-kit/module'
import { newBlock } from '../blocks'
import { appendChild, attach, childrenOf } from '../document'
import type { Engine } from '../Engine'
import type { Size } from '../geometry'
import { Failure } from '../native/Failure'
import { keptValue } from '../properties'
import { newScene } from '../scenes'

type MeasuredOperations = Pick<
  NativeEngine,
  'addImageFileURIToSourceSet' | 'addVideoFileURIToSourceSet' | 'createSceneFromImage' | 'createSceneFromVideo'
>

/** What needs to know how large a picture or a video is. */
export function measuredOperations(engine: Engine): MeasuredOperations {
  const { blocks, pictures, tasks } = engine
  const unready = (): never => {
    throw new Failure('This engine cannot read videos yet.')
  }
  return {
    addImageFileURIToSourceSet: (id, path, uri, done) =>
      tasks.start('addImageFileURIToSourceSet', done, async () => {
        if (path !== 'fill/image/sourceSet') throw new Failure(`"${path}" holds no set of pictures.`)
        const { width, height } = await pictures.measure(uri)
        const fill = blocks.need(id)
        blocks.write(fill, path, [...fill.values[path], { uri, width, height }])
      }),
    addVideoFileURIToSourceSet: (_id, _path, _uri, done) => tasks.start('addVideoFileURIToSourceSet', done, unready),
    createSceneFromImage: (url, dpi, scaleFactor, layout, spacing, inScreenSpace, done) =>
      tasks.start('createSceneFromImage', done, async () => {
        const picture = await pictures.measure(url)
        const scale = keptValue('scene/pixelScaleFactor', scaleFactor) || 1
        const scene = newScene(engine, layout, 'Pixel', 'Point', (scene) => {
          blocks.write(scene, 'scene/dpi', keptValue('scene/dpi', dpi) || scene.values['scene/dpi'])
          blocks.write(scene, 'scene/pixelScaleFactor', scale)
          const stack = childrenOf(blocks, scene).find(({ type }) => type.name === 'stack')
          if (stack) {
            blocks.write(stack, 'stack/spacing', keptValue('stack/spacing', spacing))
            blocks.write(stack, 'stack/spacingInScreenspace', inScreenSpace)
          }
          const size = { width: picture.width / scale, height: picture.height / scale }
          appendChild(blocks, stack ?? scene, picturePage(engine, url, size))
        })
        return scene.id
      }),
    createSceneFromVideo: (_url, done) => tasks.start('createSceneFromVideo', done, unready),
  }
}

function picturePage(engine: Engine, uri: string, { width, height }: Size) {
  const { blocks } = engine
  const page = newBlock(engine, 'page')
  const former = blocks.get(page.values.fill)
  const fill = newBlock(engine, 'image', 'fill')
  blocks.write(fill, 'fill/image/imageFileURI', uri)
  attach(blocks, page, 'fill', fill)
  if (former) blocks.remove(former)
  blocks.write(page, 'width', Math.fround(width))
  blocks.write(page, 'height', Math.fround(height))
  return page
}
