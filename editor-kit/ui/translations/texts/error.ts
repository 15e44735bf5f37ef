/*
 * Texts for failures, some with a longer description under the same key plus `.description`.
 */
import type { TextTable } from './TextTable'

/**
 * Engine errors find their text through engineErrorKey: a code of UPLOAD would lead to
 * 'error.upload' and then to 'error.upload.description'. Such a derived key has no further dot in
 * its name, so 'error.upload.sizeExceeded' has to be asked for directly. A key without a
 * description simply yields none.
 */
export const errorTexts = {
  'error.applyAsset': ['Apply asset', 'Apply asset'],
  'error.booleanOperation.effectlessDifference': ['Effectless difference', 'Effectless difference'],
  'error.booleanOperation.effectlessDifference.description': ['Effectless difference', 'Effectless difference'],
  'error.booleanOperation.effectlessUnion': ['Effectless union', 'Effectless union'],
  'error.booleanOperation.effectlessUnion.description': ['Effectless union', 'Effectless union'],
  'error.booleanOperation.emptyShape': ['Empty shape', 'Empty shape'],
  'error.booleanOperation.emptyShape.description': ['Empty shape', 'Empty shape'],
  'error.cta.generic': ['Generic', 'Generic'],
  'error.generic': ['Unknown Error', 'Unknown Error'],
  'error.generic.description': ['Generic', 'Generic'],
  'error.message': ['Message', 'Message'],
  'error.replaceAsset': ['Error Replacing Asset', 'Error Replacing Asset'],
  'error.separateAudio': ['Separate audio', 'Separate audio'],
  'error.upload': ['Cannot upload file', 'Cannot upload file'],
  'error.upload.description': ['The file could not be uploaded', 'The file could not be uploaded'],
  'error.upload.sizeExceeded': ['Size exceeded', 'Size exceeded'],
} satisfies TextTable
