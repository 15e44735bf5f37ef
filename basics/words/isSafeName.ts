/** Whether a segment of a path from outside leads down, as the name of a file or folder does. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: control characters are what it looks for.
export const isSafeName = (name: string) => !/^\.{0,2}$|[/\\:\u0000-\u001f]/.test(name)
