// A small baseline JPEG writer, so that a picture of cloth travels in a tenth of its size.

import { Buffer } from 'node:buffer';

/**
 * Gives, for each position in the file, the place in a block stored row by row: position 2 is
 * place 8, the first of the second row. Small waves come first, so zeros gather at the end.
 */
const ZIGZAG = [
  0, 1, 8, 16, 9, 2, 3, 10, 17, 24, 32, 25, 18, 11, 4, 5, 12, 19, 26, 33, 40, 48, 41, 34, 27, 20,
  13, 6, 7, 14, 21, 28, 35, 42, 49, 56, 57, 50, 43, 36, 29, 22, 15, 23, 30, 37, 44, 51, 58, 59, 52,
  45, 38, 31, 39, 46, 53, 60, 61, 54, 47, 55, 62, 63,
];
/** How coarsely each wave is kept, for brightness and for colour, as the standard proposes. */
const BRIGHTNESS = [
  16, 11, 10, 16, 24, 40, 51, 61, 12, 12, 14, 19, 26, 58, 60, 55, 14, 13, 16, 24, 40, 57, 69, 56,
  14, 17, 22, 29, 51, 87, 80, 62, 18, 22, 37, 56, 68, 109, 103, 77, 24, 35, 55, 64, 81, 104, 113,
  92, 49, 64, 78, 87, 103, 121, 120, 101, 72, 92, 95, 98, 112, 100, 103, 99,
];
/**
 * Only the upper left four by four differ from 99. Place 9 is row 1, column 1, so it takes entry
 * 5, which is 21.
 */
const COLOR = Array.from({ length: 64 }, (_, at) =>
  at % 8 < 4 && at < 32
    ? [17, 18, 24, 47, 18, 21, 26, 66, 24, 26, 56, 99, 47, 66, 99, 99][(at >> 3) * 4 + (at % 8)]
    : 99,
);

// Code lengths: how many codes have 1, 2 … 16 bits, and the values in the order of their codes.
const DC_COUNTS = [0, 1, 5, 1, 1, 1, 1, 1, 1, 0, 0, 0, 0, 0, 0, 0];
/**
 * For the mean, a value is the number of bits that follow its code.
 */
const DC_VALUES = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11];
/**
 * The counts add up to 162, the number of bytes in AC_VALUES; the two must be changed together. A
 * value holds the zeros before a wave in its upper four bits and the wave's bit length in the
 * lower four.
 */
const AC_COUNTS = [0, 2, 1, 3, 3, 2, 4, 3, 5, 5, 4, 4, 0, 0, 1, 125];
const AC_VALUES = Buffer.from(
  '01020300041105122131410613516107227114328191a1082342b1c11552d1f02433627282090a161718191a25262728292a3435363738393a434445464748494a535455565758595a636465666768696a737475767778797a838485868788898a92939495969798999aa2a3a4a5a6a7a8a9aab2b3b4b5b6b7b8b9bac2c3c4c5c6c7c8c9cad2d3d4d5d6d7d8d9dae1e2e3e4e5e6e7e8e9eaf1f2f3f4f5f6f7f8f9fa',
  'hex',
);

/** For each value its code, and the code's length in the lowest five bits. */
function createCodes(counts, values) {
  const codes = new Int32Array(256);
  let [code, next] = [0, 0];
  counts.forEach((count, bits) => {
    for (let left = count; left > 0; left -= 1) {
      // Codes of one length are consecutive numbers. In DC the value 0 gets 00, the values 1 to 5
      // get 010 to 110, and 6 gets 1110.
      codes[values[next]] = (code << 5) | (bits + 1);
      code += 1;
      next += 1;
    }
    // The next length continues from the last code with a 0 appended, so no code is the beginning
    // of another.
    code <<= 1;
  });
  return codes;
}
const DC = createCodes(DC_COUNTS, DC_VALUES);
const AC = createCodes(AC_COUNTS, AC_VALUES);

/** What the quick transform below leaves to the divisions: each wave comes out larger by its own factor. */
const FACTORS = Array.from({ length: 8 }, (_, wave) =>
  wave === 0 ? 1 : Math.SQRT2 * Math.cos((wave * Math.PI) / 16),
);
/**
 * SUM comes to about 0.541 and DIFFERENCE to about 1.307; transformLine relies on these values.
 */
const [HALF, SIXTH, SUM, DIFFERENCE] = [
  Math.SQRT1_2,
  Math.cos((6 * Math.PI) / 16),
  Math.cos((2 * Math.PI) / 16) - Math.cos((6 * Math.PI) / 16),
  Math.cos((2 * Math.PI) / 16) + Math.cos((6 * Math.PI) / 16),
];

/** Eight numbers as waves, by the few multiplications of Arai, Agui and Nakajima. */
function transformLine(block, at, step) {
  // A step of 1 reads a row and a step of 8 a column. Results replace the input in the same block,
  // so the sums and differences below must be taken before anything is written.
  const [a, b, c, d] = [at, at + step, at + 2 * step, at + 3 * step];
  const [e, f, g, h] = [at + 4 * step, at + 5 * step, at + 6 * step, at + 7 * step];
  const sum0 = block[a] + block[h];
  const rest0 = block[a] - block[h];
  const sum1 = block[b] + block[g];
  const rest1 = block[b] - block[g];
  const sum2 = block[c] + block[f];
  const rest2 = block[c] - block[f];
  const sum3 = block[d] + block[e];
  const rest3 = block[d] - block[e];

  // The even waves depend on the sums of opposite numbers alone, the odd ones further down on the
  // differences.
  const outer = sum0 + sum3;
  const inner = sum1 + sum2;
  const lean = sum0 - sum3;
  const turned = (sum1 - sum2 + lean) * HALF;
  block[a] = outer + inner;
  block[e] = outer - inner;
  block[c] = lean + turned;
  block[g] = lean - turned;

  const first = rest3 + rest2;
  const last = rest1 + rest0;
  // Sharing this product turns the pair first and last by an eighth of a half circle with three
  // multiplications instead of four.
  const shared = (first - last) * SIXTH;
  const low = SUM * first + shared;
  const high = DIFFERENCE * last + shared;
  const middle = (rest2 + rest1) * HALF;
  block[f] = rest0 - middle + low;
  block[d] = rest0 - middle - low;
  block[b] = rest0 + middle + high;
  block[h] = rest0 + middle - high;
}

/** The waves that a square of eight by eight consists of; returns whether there are any beside its mean. */
function transform(block) {
  const first = block[0];
  let isFlat = true;
  for (let at = 1; at < 64 && isFlat; at += 1) isFlat = block[at] === first;
  // With equal numbers the full transform would give their sum and otherwise zeros. Only the first
  // place is written here; the rest keep their old contents, so the caller must not read them
  // after false.
  if (isFlat) {
    block[0] = first * 64;
    return false;
  }
  for (let row = 0; row < 64; row += 8) transformLine(block, row, 1);
  for (let column = 0; column < 8; column += 1) transformLine(block, column, 8);
  return true;
}

/**
 * The length counts its own two bytes but not the marker: ten bytes of content give 12.
 */
const segment = (marker, ...content) => {
  const bytes = content.flatMap((one) => [...one]);
  return [0xff, marker, (bytes.length + 2) >> 8, (bytes.length + 2) & 255, ...bytes];
};

/** `pixels` holds red, green and blue of each pixel, row by row. */
export function toJpeg(pixels, width, height, quality = 86) {
  // Quality 86 gives 0.28, 50 leaves the tables as they are, and 100 gives 0, which the lower
  // limit below turns into divisors of 1.
  const factor = (200 - 2 * quality) / 100;
  const scaled = (table) =>
    table.map((value) => Math.max(1, Math.min(255, Math.round(value * factor))));
  const tables = [scaled(BRIGHTNESS), scaled(COLOR)];
  // Combines the table with the transform's leftover factors, so one multiplication per wave does
  // both. An even brightness of 228 becomes 100, then 6400 as a sum; at quality 86 the first
  // divisor is 4 × 8, which gives 200.
  const dividers = tables.map((table) =>
    Float32Array.from(table, (value, at) => 1 / (value * FACTORS[at >> 3] * FACTORS[at % 8] * 8)),
  );
  // Start, JFIF data, divisor tables, frame, code tables and scan. The divisors go out in zigzag
  // order although they are kept by rows. All three channels have full resolution; the two colours
  // share a divisor table, and all use the same codes.
  const head = [
    ...[0xff, 0xd8],
    ...segment(0xe0, [0x4a, 0x46, 0x49, 0x46, 0, 1, 1, 0, 0, 1, 0, 1, 0, 0]),
    ...segment(0xdb, ...tables.flatMap((table, at) => [[at], ZIGZAG.map((place) => table[place])])),
    ...segment(
      0xc0,
      [8, height >> 8, height & 255, width >> 8, width & 255, 3],
      [1, 0x11, 0],
      [2, 0x11, 1],
      [3, 0x11, 1],
    ),
    ...segment(0xc4, [0], DC_COUNTS, DC_VALUES, [0x10], AC_COUNTS, AC_VALUES),
    ...segment(0xda, [3, 1, 0, 2, 0, 3, 0, 0, 63, 0]),
  ];
  let bytes = Buffer.alloc(Math.max(4096, width * height));
  bytes.set(head);
  let length = head.length;
  let [held, count] = [0, 0];
  const writeCode = (code) => write(code >> 5, code & 31);
  // Appends bits and passes on full bytes. At most 7 bits are left over and at most 16 are added,
  // so held stays within 32 bits.
  const write = (value, bits) => {
    held = (held << bits) | value;
    count += bits;
    while (count >= 8) {
      count -= 8;
      const byte = (held >> count) & 255;
      bytes[length] = byte;
      length += 1;
      // In the scan a byte 255 would announce a marker, so a 0 must follow it.
      if (byte === 255) {
        bytes[length] = 0;
        length += 1;
      }
    }
    held &= (1 << count) - 1;
  };
  /** A number as its length in bits and these bits; negative ones are counted from below. */
  const writeNumber = (codes, zeros, value) => {
    // 5 takes 3 bits and is written as 101; -5 also takes 3 and is written as -5 + 8 - 1 = 2, or
    // 010. Zero takes none, so its code stands alone.
    const bits = 32 - Math.clz32(Math.abs(value));
    writeCode(codes[zeros * 16 + bits]);
    if (bits > 0) write(value > 0 ? value : value + (1 << bits) - 1, bits);
  };

  const blocks = [new Float32Array(64), new Float32Array(64), new Float32Array(64)];
  // The last mean of each channel: the file stores differences, which are small where neighbouring
  // squares are alike.
  const before = [0, 0, 0];
  for (let top = 0; top < height; top += 8) {
    // Space is checked once per row of squares, because write does not check it and a Buffer
    // ignores writes beyond its end.
    if (bytes.length - length < width * 64)
      bytes = Buffer.concat([bytes, Buffer.alloc(bytes.length + width * 64)]);
    for (let left = 0; left < width; left += 8) {
      for (let at = 0; at < 64; at += 1) {
        // Beyond the right or lower edge the last pixel is repeated: at a width of 10 the second
        // square reads columns 8, 9, 9 and so on.
        const x = Math.min(left + (at & 7), width - 1);
        const y = Math.min(top + (at >> 3), height - 1);
        const pixel = (y * width + x) * 3;
        const red = pixels[pixel];
        const green = pixels[pixel + 1];
        const blue = pixels[pixel + 2];
        // Subtracting 128 centres brightness on 0; the two colour channels are centred already.
        blocks[0][at] = 0.299 * red + 0.587 * green + 0.114 * blue - 128;
        blocks[1][at] = -0.1687 * red - 0.3313 * green + 0.5 * blue;
        blocks[2][at] = 0.5 * red - 0.4187 * green - 0.0813 * blue;
      }
      for (let channel = 0; channel < 3; channel += 1) {
        const hasWaves = transform(blocks[channel]);
        const divider = dividers[channel === 0 ? 0 : 1];
        const mean = Math.round(blocks[channel][0] * divider[0]);
        writeNumber(DC, 0, mean - before[channel]);
        before[channel] = mean;
        // A flat square skips the loop and counts its 63 waves as zeros, so it costs its mean and
        // one end code.
        let zeros = hasWaves ? 0 : 63;
        for (let at = hasWaves ? 1 : 64; at < 64; at += 1) {
          const place = ZIGZAG[at];
          const value = Math.round(blocks[channel][place] * divider[place]);
          if (value === 0) {
            zeros += 1;
            continue;
          }
          // A code can count 15 zeros at most, so 0xf0 stands for sixteen. A run of 35 becomes two
          // of these and 3 in the next code. This waits for a wave that is not zero, so zeros at
          // the end never need it.
          for (; zeros > 15; zeros -= 16) writeCode(AC[0xf0]);
          writeNumber(AC, zeros, value);
          zeros = 0;
        }
        // Ends the square early. When the last wave is not zero the square is already full, and no
        // end code may follow.
        if (zeros > 0) writeCode(AC[0]);
      }
    }
  }
  // Fills the last byte with ones. With 3 bits waiting, 5 of the 7 complete it and the other 2 are
  // dropped; with none waiting nothing is written.
  write(0x7f, 7);
  return Buffer.concat([bytes.subarray(0, length), Buffer.from([0xff, 0xd9])]);
}
