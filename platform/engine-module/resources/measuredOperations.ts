/*
 * Answers four calls, two for source sets and two for scenes from a picture or a video, with the
 * same failure. None looks at its other arguments: each hands `done` and the shared `unready` to
 * `tasks.start` under its own name.
 */
import type { NativeEngine } from 'editor-kit/module'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'

type MeasuredOperations = Pick<
  NativeEngine,
  'addImageFileURIToSourceSet' | 'addVideoFileURIToSourceSet' | 'createSceneFromImage' | 'createSceneFromVideo'
>

/** What needs to know how large a picture or a video is. */
export function measuredOperations({ tasks }: Engine): MeasuredOperations {
  // Returning `never`, it fits tasks of any result.
  const unready = (): never => {
    throw new Failure('This engine cannot read pictures and videos yet.')
  }
  return {
    addImageFileURIToSourceSet: (_id, _path, _uri, done) => tasks.start('addImageFileURIToSourceSet', done, unready),
    addVideoFileURIToSourceSet: (_id, _path, _uri, done) => tasks.start('addVideoFileURIToSourceSet', done, unready),
    createSceneFromImage: (_url, _dpi, _scale, _layout, _spacing, _inScreenSpace, done) =>
      tasks.start('createSceneFromImage', done, unready),
    createSceneFromVideo: (_url, done) => tasks.start('createSceneFromVideo', done, unready),
  }
}
