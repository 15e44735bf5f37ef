/*
 * Keeps the scene's variables in one record of the document, and the names of bound variables with
 * each block. Setting a variable looks up the properties bound to its key and shows the new value
 * in each, so the flow is from variable to property and not back. Bindings refer to variables by
 * key alone; renaming therefore has to go through the blocks as well, and through the placeholders
 * in their texts.
 */
import { ownValue } from 'basics/records'
import type { NativeColor, Typeface, VariableOperations } from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { keptValue, knownPath } from '../properties'
import { type FieldName, freshColor, keptColor, type Variable } from '../schema'
import { withRenamed } from '../text/content/references'
import { contentOf, writeContent } from '../text/content/TextContent'

/** Named values of the scene. A bound property takes over the variable's value whenever that changes, so reading it is plain. */
export function variableOperations(engine: Engine): VariableOperations {
  const { answers, blocks } = engine
  const { document } = blocks

  // The asked type has to match the stored one; nothing is converted, so a Number read as a String
  // fails.
  const read = <Type extends Variable['type']>(key: string, type: Type) => {
    const variable = need(key)
    if (variable.type !== type) throw new Failure(`The variable "${key}" is of type ${variable.type}, not ${type}.`)
    return variable.value as Extract<Variable, { type: Type }>['value']
  }
  const need = (key: string): Variable => {
    const variable = ownValue(document.values.variables, key)
    if (!variable) throw new Failure(`There is no variable "${key}".`)
    return variable
  }
  // Creates the variable or replaces it whole, its type included. A String can become a Number as
  // long as the bound properties take the new value.
  const write = (key: string, variable: Variable) => {
    // Gathered before anything is written, since the same list serves first for checking and then
    // for showing.
    const places = [...blocks.all()].flatMap((block) =>
      Object.entries(block.values.variableBindings).flatMap(([property, bound]) =>
        bound === key ? [{ block, property: bindable(property) }] : [],
      ),
    )
    // A property that can't show it refuses it before anything has changed.
    for (const { property } of places) keptValue(property, variable.value)
    // A new record instead of a change in the old one. It comes after the checks, so a refused
    // value leaves both variable and properties as they were.
    blocks.write(document, 'variables', { ...document.values.variables, [key]: variable })
    for (const { block, property } of places) engine.properties.show(block, property, variable.value)
  }

  return {
    ...answers.lists({ findAllVariables: () => Object.keys(document.values.variables) }),
    ...answers.resultLists({
      findAllVariablesOfType: (type) =>
        Object.entries(document.values.variables)
          .filter(([, variable]) => variable.type === type)
          .map(([key]) => key),
    }),
    ...answers.results({
      getVariableType: (key) => need(key).type,
      getVariableString: (key) => read(key, 'String'),
      setVariableString: (key, value) => write(key, { type: 'String', value }),
      getVariableColor: (key) => freshColor(read(key, 'Color')),
      setVariableColor: (key, value: NativeColor) => write(key, { type: 'Color', value: keptColor(value) }),
      getVariableNumber: (key) => read(key, 'Number'),
      setVariableNumber: (key, value) => write(key, { type: 'Number', value }),
      getVariableImage: (key) => read(key, 'Image'),
      setVariableImage: (key, value) => write(key, { type: 'Image', value }),
      getVariableTypeface: (key) => structuredClone(read(key, 'Typeface')),
      // Cloned on the way in and on the way out, so a caller's later changes to a typeface don't
      // reach the stored one.
      setVariableTypeface: (key, value: Typeface) => write(key, { type: 'Typeface', value: structuredClone(value) }),
      // Bindings to the key stay with their blocks, and the properties keep the value last shown.
      // Setting a variable of that name again finds them and updates them.
      removeVariable: (key) => {
        need(key)
        const { [key]: _, ...others } = document.values.variables
        blocks.write(document, 'variables', others)
      },
      renameVariable: (from, to) => {
        need(from)
        const { variables } = document.values
        // Renaming to the same name passes; taking another variable's name would merge the two and
        // lose one value.
        if (from !== to && Object.hasOwn(variables, to)) throw new Failure(`There is already a variable "${to}".`)
        const renamed = Object.entries(variables).map(([key, variable]) => [key === from ? to : key, variable])
        blocks.write(document, 'variables', Object.fromEntries(renamed))
        // With `from` as "a" and `to` as "b", a text with {{a}} gets its reference renamed, and a
        // binding of opacity to "a" then names "b". Values stay the same, so no property has to be
        // shown again.
        for (const block of blocks.all()) {
          if (block.values['text/text'].includes(`{{${from}}}`))
            writeContent(blocks, block, withRenamed(contentOf(block), from, to))
          const bindings = Object.entries(block.values.variableBindings)
          if (bindings.some(([, key]) => key === from))
            blocks.write(
              block,
              'variableBindings',
              Object.fromEntries(bindings.map(([property, key]) => [property, key === from ? to : key])),
            )
        }
      },
    }),
  }
}

/** A rotation has a method but no path, and can be bound all the same. */
const bindable = (property: string): FieldName => (property === 'rotation' ? property : knownPath(property))

/**
 * A key without a variable can be bound too: nothing is shown until a variable of that name is
 * set. An existing value is shown before the binding is written, so if showing it throws, no
 * binding is left behind.
 */
export function bindVariable(engine: Engine, block: Block, property: string, key: string): void {
  const { blocks } = engine
  const name = bindable(property)
  const variable = ownValue(blocks.document.values.variables, key)
  if (variable) showVariable(engine, block, name, variable)
  blocks.write(block, 'variableBindings', { ...block.values.variableBindings, [name]: key })
}

/**
 * Looks under the same name that `bindVariable` writes, as both go through `bindable`. The key is
 * returned even if its variable has been removed.
 */
export function boundVariable({ values }: Block, property: string): string {
  const key = ownValue(values.variableBindings, bindable(property))
  if (key === undefined) throw new Failure(`"${property}" of this block shows no variable.`)
  return key
}

/**
 * Only the link goes; the property keeps the value it last took over. Without a binding the record
 * is written with the same entries, and nothing fails for that.
 */
export function unbindVariable({ blocks }: Engine, block: Block, property: string): void {
  const { [bindable(property)]: _, ...others } = block.values.variableBindings
  blocks.write(block, 'variableBindings', others)
}

function showVariable({ properties }: Engine, block: Block, property: string, { value }: Variable): void {
  properties.show(block, bindable(property), value)
}
