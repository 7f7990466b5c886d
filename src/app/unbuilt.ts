/** Routes and tabs whose screens are still to come. What leads only there is not drawn; whoever builds one removes its row. */
export const unbuilt = ['EditCartItem'] as const;

export type Unbuilt = (typeof unbuilt)[number];
