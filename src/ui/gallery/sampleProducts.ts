const brands = ['ORLEV', 'Maison Tiber', 'Sable & Finch', 'NORD ATELIER 44', 'Kaito Mori'];
const names = [
  'Black Wool Coat',
  'Off-White Ribbed Cotton Tank Top With Contrasting Seams',
  'Denim Jacket',
  'Silk Trousers',
];

/** The URL of a product image of the local shop, where product ids go up in steps of 7. */
const sampleImage = (position: number) =>
  `/images/__IMAGE_PARAMS__/products/${100_101 + position * 7}/front.jpg`;

export const sampleProducts = (count: number) =>
  Array.from({ length: count }, (_, position) => {
    const price = 90 + ((position * 37) % 900);
    return {
      id: String(position),
      sku: `SAMPLE${position}`,
      brandName: brands[position % brands.length] ?? '',
      name: names[position % names.length] ?? '',
      image: sampleImage(position),
      price: {
        currentPrice: `$${price} CAD`,
        ...(position % 3 === 1 && { regularPrice: `$${price * 2} CAD` }),
      },
    };
  });
