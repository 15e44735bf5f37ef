/**
 * Gives TypeScript callers the types of the plain JavaScript in styleModule.mjs.
 */
export function isStyleModule(path: string): boolean
export function readStyleModule(path: string): {
  readonly classes: Readonly<Record<string, string>>
  readonly rules: string
}
export function styleModuleScript(path: string): string
