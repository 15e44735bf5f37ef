;; What `products.ts` runs, as `wat2wasm` and `base64` write it: to each result it adds the products of a row of factors with
;; the same numbers. There are sixteen, or some times as many.
(module
  (import "" "" (memory 1))
  (func (export "add") (param $factors i32) (param $numbers i32) (param $numbersEnd i32) (param $results i32) (param $resultsEnd i32)
    (local $place i32) (local $a v128) (local $b v128) (local $c v128) (local $d v128)
    (loop $result
      (local.set $place (local.get $numbers))
      (local.set $a (v128.const i32x4 0 0 0 0))
      (local.set $b (local.get $a))
      (local.set $c (local.get $a))
      (local.set $d (local.get $a))
      (loop $next
        (local.set $a (f32x4.add (local.get $a)
          (f32x4.mul (v128.load (local.get $factors)) (v128.load (local.get $place)))))
        (local.set $b (f32x4.add (local.get $b)
          (f32x4.mul (v128.load offset=16 (local.get $factors)) (v128.load offset=16 (local.get $place)))))
        (local.set $c (f32x4.add (local.get $c)
          (f32x4.mul (v128.load offset=32 (local.get $factors)) (v128.load offset=32 (local.get $place)))))
        (local.set $d (f32x4.add (local.get $d)
          (f32x4.mul (v128.load offset=48 (local.get $factors)) (v128.load offset=48 (local.get $place)))))
        (local.set $factors (i32.add (local.get $factors) (i32.const 64)))
        (br_if $next (i32.lt_u
          (local.tee $place (i32.add (local.get $place) (i32.const 64)))
          (local.get $numbersEnd))))
      (local.set $a (f32x4.add
        (f32x4.add (local.get $a) (local.get $b))
        (f32x4.add (local.get $c) (local.get $d))))
      (f32.store (local.get $results) (f32.add (f32.load (local.get $results)) (f32.add
        (f32.add (f32x4.extract_lane 0 (local.get $a)) (f32x4.extract_lane 1 (local.get $a)))
        (f32.add (f32x4.extract_lane 2 (local.get $a)) (f32x4.extract_lane 3 (local.get $a))))))
      (br_if $result (i32.lt_u
        (local.tee $results (i32.add (local.get $results) (i32.const 4)))
        (local.get $resultsEnd))))))
