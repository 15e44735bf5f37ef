/**
 * The editor and its engine come with the first design, not with the window. Whoever is about to open one asks for them early,
 * so that they come while the host still looks for the design.
 */
export async function loadEditorSurface() {
  const surface = await import('./surface').catch((cause) => {
    throw new Error('The editor could not be loaded. Reload this window to try again.', { cause })
  })
  surface.prepareEditor()
  return surface
}
