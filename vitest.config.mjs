// Vitest reads this file without the project's import paths. Whatever uses them is imported at run time, so that Vite doesn't bundle it.
const fromHere = (file) => import(new URL(file, import.meta.url).href)

await fromHere('tools/typescript/register.mjs')
const { testConfig } = await fromHere('tools/testing/testConfig.ts')
export default testConfig
