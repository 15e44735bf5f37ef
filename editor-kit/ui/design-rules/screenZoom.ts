import type { TrelvoEngine } from 'editor-kit/engine'

type Scenes = Pick<TrelvoEngine, 'scene'>

/** How near a person can look, in screen pixels for a design pixel. */
export const minZoomLevel = 0.125
export const maxZoomLevel = 32

const pixelRatio = () => globalThis.devicePixelRatio ?? 1

/** Screen pixels for a design pixel. The engine counts the device's. */
export const getScreenZoomLevel = ({ scene }: Scenes): number => scene.getZoomLevel() / pixelRatio()

export const setScreenZoomLevel = ({ scene }: Scenes, zoom: number): void => scene.setZoomLevel(zoom * pixelRatio())
