import { laterCode } from 'renderer/interface'

/**
 * The editor and its engine come with the first design, not with the window. Whoever is about to open one asks for them early,
 * so that they come while the host still looks for the design.
 */
export const editorCode = laterCode(() => {
  import('./creation/prepareEditor').then(
    ({ prepareEditor }) => prepareEditor(),
    () => {},
  )
  return import('./surface')
})
