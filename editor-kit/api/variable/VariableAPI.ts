/*
 * Declares the variable methods as a table and makes a class of it. An entry says whether the
 * method reads or writes, which parameters it takes and, in `from`, the name of the engine
 * function behind it. `withMethods` turns the table into the base class, so a new method needs
 * only an entry.
 */
import { read, write } from '../frame/methods/Description'
import { describeMethods, withMethods } from '../frame/methods/EngineAPI'
import { color, matching, number, text, unchecked } from '../frame/methods/parameters'
import { toColor } from '../values/color'
import { variableType } from '../values/enumerations'

/**
 * One description, shared by the entries that take the key of a single variable.
 */
const key = text('key')

/**
 * `getColor` alone converts its answer, through `toColor`, and `findAllOfType` limits its argument
 * to the texts of `variableType`.
 */
const variableMethods = describeMethods({
  findAll: read().from('findAllVariables'),
  findAllOfType: read(matching('type', variableType)).from('findAllVariablesOfType'),
  getType: read(key).from('getVariableType'),
  rename: write(text('from'), text('to')).from('renameVariable'),
  remove: write(key).from('removeVariable'),
  setString: write(key, text('value')).from('setVariableString'),
  getString: read(key).from('getVariableString'),
  setColor: write(key, color('value')).from('setVariableColor'),
  getColor: read(key).from('getVariableColor').as(toColor),
  setNumber: write(key, number('value')).from('setVariableNumber'),
  getNumber: read(key).from('getVariableNumber'),
  setImage: write(key, text('uri')).from('setVariableImage'),
  getImage: read(key).from('getVariableImage'),
  setTypeface: write(key, unchecked('typeface')).from('setVariableTypeface'),
  getTypeface: read(key).from('getVariableTypeface'),
})

/** Named values of the scene that texts and properties can refer to. */
export class VariableAPI extends withMethods(variableMethods) {}
