/*
 * Checks all text tables together, as the index exports them, against each other and against the
 * source code that uses them. Each test collects the offenders and expects an empty list, so a
 * failure names the keys at fault.
 */
import { readdirSync, readFileSync } from 'node:fs'
import { projectRoot } from 'tools/typescript/areas.mjs'
import { expect, it } from 'vitest'
import * as tables from '.'
import type { TextTable } from './TextTable'

const entries = Object.values<TextTable>(tables).flatMap((table) => Object.entries(table))
const keys = new Set(entries.map(([key]) => key))
/**
 * Needs a pattern with the g flag and one group. The result is sorted, so two languages may place
 * the same values in a different order.
 */
const found = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, name]) => name!).sort()

it('has every key once', () => {
  // A key within one table is unique already, so this finds repeats between tables: in a, b, a the
  // last has index 2 but is first found at 0.
  expect(entries.map(([key]) => key).filter((key, index, all) => all.indexOf(key) !== index)).toEqual([])
})

it('says the same in both languages, with the same values and links in it', () => {
  const placesOf = (text: string) => found(text, /(\{\{\w+\}\}|<\w+\/>)/g).join()
  // A missing or empty German text counts as a failure too.
  expect(entries.filter(([, [english, german]]) => !german || placesOf(english) !== placesOf(german))).toEqual([])
})

it('has every text that the others refer to', () => {
  const nested = entries.flatMap(([, texts]) => found(texts.join(), /\$t\(([^)]+)\)/g))
  expect(nested.filter((key) => !keys.has(key))).toEqual([])
})

it('has every text that the editor asks for', () => {
  // Events and features are named like texts, and most have one.
  const withoutText = ['element.group.change', 'element.register', 'inspector.bar', 'inspector.toggle']
  // The closing quote must follow directly, so a key completed by `${…}` is not picked up.
  const written =
    /['"`]((?:action|common|component|dialog|document|element|error|input|inspector|libraries|notification|panel|property|scope|settings|typography)\.[\w.-]*\w)['"`]/g
  const missing = ['editor-kit', 'renderer/editor'].flatMap((folder) =>
    readdirSync(`${projectRoot}/${folder}`, { recursive: true, encoding: 'utf8' })
      .filter((file) => /(?<!\.test)\.tsx?$/.test(file))
      .flatMap((file) => found(readFileSync(`${projectRoot}/${folder}/${file}`, 'utf8'), written)),
  )
  // Or the beginning of several, which is completed as the editor runs.
  const isKnown = (name: string) => keys.has(name) || [...keys].some((key) => key.startsWith(`${name}.`))
  expect(missing.filter((name) => !isKnown(name) && !withoutText.includes(name))).toEqual([])
})
