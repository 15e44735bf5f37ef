;; What `products.ts` runs, as `wat2wasm` and `base64` write it: each result is the sum of the products of a row of factors (of a
;; byte each) with the same numbers (of two). There are sixteen of them, or some times as many.
(module
  (import "" "" (memory 1))
  (func (export "sum") (param $factors i32) (param $numbers i32) (param $numbersEnd i32) (param $results i32) (param $resultsEnd i32)
    (local $place i32) (local $row v128) (local $sum v128)
    (loop $result
      (local.set $place (local.get $numbers))
      (local.set $sum (v128.const i32x4 0 0 0 0))
      (loop $next
        (local.set $row (v128.load (local.get $factors)))
        (local.set $sum (i32x4.add (local.get $sum) (i32x4.add
          (i32x4.dot_i16x8_s (i16x8.extend_low_i8x16_s (local.get $row)) (v128.load (local.get $place)))
          (i32x4.dot_i16x8_s (i16x8.extend_high_i8x16_s (local.get $row)) (v128.load offset=16 (local.get $place))))))
        (local.set $factors (i32.add (local.get $factors) (i32.const 16)))
        (br_if $next (i32.lt_u
          (local.tee $place (i32.add (local.get $place) (i32.const 32)))
          (local.get $numbersEnd))))
      (i32.store (local.get $results) (i32.add
        (i32.add (i32x4.extract_lane 0 (local.get $sum)) (i32x4.extract_lane 1 (local.get $sum)))
        (i32.add (i32x4.extract_lane 2 (local.get $sum)) (i32x4.extract_lane 3 (local.get $sum)))))
      (br_if $result (i32.lt_u
        (local.tee $results (i32.add (local.get $results) (i32.const 4)))
        (local.get $resultsEnd))))))
