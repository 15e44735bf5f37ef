/** The engine's own form of a scene as a text. */
export const isSceneString = (text: string): boolean => /^OZM[12]/.test(text)
