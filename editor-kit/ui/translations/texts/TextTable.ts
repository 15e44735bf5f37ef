/**
 * Texts by key, in English and German. `{{name}}` stands for a value, `$t(key)` for another text, and `<key>_plural`
 * is what `<key>` says for a count other than 1.
 */
export type TextTable = Readonly<Record<string, readonly [english: string, german: string]>>
